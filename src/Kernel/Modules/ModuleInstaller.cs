using Keystave.Injection;
using Keystave.Settings;

namespace Keystave.Modules;

/// <summary>
/// Binds the services of a module that has nothing to do at launch. A new module is a folder with such a class: the kernel
/// finds it there. Services that live as long as a scene are bound by a <see cref="Scenes.SceneContextInstaller"/>.
/// </summary>
public abstract class ModuleInstaller : IModuleInstaller
{
    private IAppSettings? appSettings;

    public virtual Priority Priority => Priority.Simple;

    public virtual Type? LauncherType => null;

    /// <summary>The settings of this build, there from <see cref="Prepare"/> on.</summary>
    protected IAppSettings AppSettings =>
        appSettings ?? throw new KeystaveException($"{GetType().Name} has no settings yet: read them in Install, not before.");

    public virtual void Prepare(IAppSettings settings) => appSettings = settings;

    public abstract void Install(IServicesRegistry services);
}
