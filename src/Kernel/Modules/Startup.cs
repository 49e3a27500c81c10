using System.Reflection;
using Keystave.Commands;
using Keystave.Injection;

namespace Keystave.Modules;

/// <summary>
/// Turns independently written modules into one application: finds them, lets them bind their services, and launches them.
/// </summary>
/// <param name="assemblies">
/// Where to look, in this order. They are named because .NET loads an assembly only when its first type is used, and a
/// module that nobody touched yet must be found as well.
/// </param>
public sealed class Startup(
    IDependencyInjectionService diService,
    IAppSettingsFactory settingsFactory,
    IReadOnlyList<Assembly> assemblies,
    IReadOnlyCollection<string> modulesToExclude)
{
    private readonly List<IModuleInstaller> installers = [];

    /// <summary>Finds the modules and binds their services.</summary>
    public void Prepare()
    {
        List<Type> types = ModuleScan.Search(assemblies, modulesToExclude);
        Types.SetSearchableTypes(types);
        installers.AddRange(Types.WithParent<IModuleInstaller>().CreateInstances<IModuleInstaller>());

        IModuleInstallerProcessor[] processors =
        [
            .. Types.AnnotatedWith<InstallAttribute>().WithParent(typeof(IModuleInstallerProcessor)).TypesOnly()
                .CreateInstances<IModuleInstallerProcessor>(),
        ];

        IAppSettings settings = settingsFactory.LoadAppSettings();
        diService.Add<IAppSettings>().ImplementedByInstance(settings);

        foreach (IModuleInstaller installer in installers)
        {
            foreach (IModuleInstallerProcessor processor in processors)
            {
                processor.Process(installer);
            }

            installer.Prepare(settings);
            installer.Install(diService);
        }

        diService.PrepareServices();
    }

    /// <summary>Launches the modules, highest priority first, then the application.</summary>
    public void Start()
    {
        IInstanceProvider instances = diService.InstanceProvider;

        // All launchers exist before the first is launched.
        IModuleLauncher[] launchers =
            [.. installers.Select(installer => installer.LauncherType).OfType<Type>().Select(instances.GetInstance<IModuleLauncher>)];
        foreach (IModuleLauncher launcher in launchers.OrderByDescending(launcher => launcher.Priority))
        {
            launcher.Launch();
        }

        if (Types.AnnotatedWith<InstallAttribute>().WithParent(typeof(AppLauncher)).EnsuredSingle().Type is { } appLauncher)
        {
            instances.GetInstance<IAppLauncher>(appLauncher).Launch();
        }
    }
}

/// <summary>What start-up asks of the container: take descriptions of services, bind them, create launchers.</summary>
public interface IDependencyInjectionService : IServicesRegistry
{
    IInstanceProvider InstanceProvider { get; }

    /// <summary>Turns everything that was added into bindings.</summary>
    void PrepareServices();
}

/// <summary>
/// Sees every module installer before it prepares itself; mark the class with <see cref="InstallAttribute"/>. It is made
/// before any service exists, so it has no injected members.
/// </summary>
public interface IModuleInstallerProcessor
{
    void Process(IModuleInstaller installer);
}

/// <summary>Sees only the module installers that are a <typeparamref name="T"/>.</summary>
public abstract class TypedModulesInstallerProcessor<T> : IModuleInstallerProcessor
{
    public void Process(IModuleInstaller installer)
    {
        if (installer is T typedInstaller)
        {
            ProcessInternal(typedInstaller);
        }
    }

    protected abstract void ProcessInternal(T typedInstaller);
}

/// <summary>What the application does after all modules are launched.</summary>
public interface IAppLauncher
{
    void Launch();
}

/// <summary>
/// The one class, marked with <see cref="InstallAttribute"/>, that starts an application without scenes of its own. An
/// application whose scenes start it needs none.
/// </summary>
public abstract class AppLauncher : IAppLauncher
{
    [Inject]
    protected IExecutor Executor { get; private set; } = null!;

    public abstract void Launch();
}
