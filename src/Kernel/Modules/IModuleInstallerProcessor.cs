namespace Keystave.Modules;

/// <summary>
/// Sees every module installer before it prepares itself; mark the class with <see cref="InstallAttribute"/>. It is made
/// before any service exists, so it has no injected members.
/// </summary>
public interface IModuleInstallerProcessor
{
    void Process(IModuleInstaller installer);
}
