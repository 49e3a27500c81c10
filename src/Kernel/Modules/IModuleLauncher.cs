namespace Keystave.Modules;

/// <summary>A module's first action: created with its services when everything is bound, launched by priority.</summary>
public interface IModuleLauncher
{
    Priority Priority { get; }

    void Launch();
}
