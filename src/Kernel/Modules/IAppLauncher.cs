namespace Keystave.Modules;

/// <summary>What the application does after all modules are launched.</summary>
public interface IAppLauncher
{
    void Launch();
}
