namespace Keystave.Modules;

/// <summary>Binds the services of a module and names the launcher that runs once all modules are installed.</summary>
public abstract class ModuleInstaller<TLauncher> : ModuleInstaller
    where TLauncher : ModuleLauncher
{
    public sealed override Type LauncherType => typeof(TLauncher);
}
