using Keystave.Injection;

namespace Keystave.Modules;

/// <summary>
/// What a module tells the kernel about itself. Every class of a discoverable assembly that implements this is found and
/// created without being listed anywhere; derive from <see cref="ModuleInstaller"/>.
/// </summary>
public interface IModuleInstaller
{
    Priority Priority { get; }

    /// <summary>An <see cref="IModuleLauncher"/> to create and run once all services are bound, or null.</summary>
    Type? LauncherType { get; }

    void Prepare(IAppSettings settings);

    void Install(IServicesRegistry services);
}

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

/// <summary>Binds the services of a module and names the launcher that runs once all modules are installed.</summary>
public abstract class ModuleInstaller<TLauncher> : ModuleInstaller
    where TLauncher : ModuleLauncher
{
    public sealed override Type LauncherType => typeof(TLauncher);
}

/// <summary>A module's first action: created with its services when everything is bound, launched by priority.</summary>
public interface IModuleLauncher
{
    Priority Priority { get; }

    void Launch();
}

/// <inheritdoc cref="IModuleLauncher"/>
public abstract class ModuleLauncher : IModuleLauncher
{
    public virtual Priority Priority => Priority.Simple;

    public abstract void Launch();
}

/// <summary>Wherever the game orders by priority, higher ones come first and equal ones keep their order.</summary>
public enum Priority
{
    Highest = 1000,
    High = 100,
    Simple = 0,
    Low = -10,
    Lowest = -100,
}
