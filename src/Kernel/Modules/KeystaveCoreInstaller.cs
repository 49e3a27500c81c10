/*
 * Registers the kernel's basic services and, once everything is bound, initializes those that ask
 * for it. Install only describes the bindings; the launcher named through the base class is
 * created later, with its members injected. CoreLauncher then calls Initialize on the injected
 * services, so a service takes part by adding IInitializable to its binding, as FeatureSet does.
 */
using Keystave.Commands;
using Keystave.Injection;
using Keystave.Json;

namespace Keystave.Modules;

/// <summary>Binds what every module may count on.</summary>
[Install]
public sealed class KeystaveCoreInstaller : ModuleInstaller<CoreLauncher>
{
    public override Priority Priority => Priority.Highest;

    public override void Install(IServicesRegistry services)
    {
        services.Add<IExecutor>().ImplementedBy<Executor>().AsTransient();
        services.Add<StandaloneObjects>().ImplementedBy<StandaloneObjects>().AsSingleton();
        services.Add<IEnvironmentChecker, IEnvironmentSetter>().ImplementedBy<EnvironmentHandler>().AsSingleton();
        services.Add<IFeatureSet, IInitializable>().ImplementedBy<FeatureSet>().AsSingleton();
        services.Add<IVersionProvider>().ImplementedBy<AppVersionProvider>().AsSingleton();
        // An open generic type can't be a type argument, so these bindings pass typeof and the
        // compiler doesn't check the implementation.
        services.Add(typeof(IAttributedInstancesFactory<,>)).ImplementedBy(typeof(AttributedInstancesFactory<,>)).AsSingleton();
        services.Add(typeof(Installed<>)).ImplementedBy(typeof(Installed<>)).AsSingleton();
        services.Add(typeof(ILazyGetter<>)).ImplementedBy(typeof(LazyInject<>)).AsTransient();
        services.Add<IJsonSerializer>().ImplementedBy<DefaultJsonSerializer>().AsSingleton();
    }
}

/// <summary>Initializes every service that asks for it, before any other module is launched.</summary>
public sealed class CoreLauncher : ModuleLauncher
{
    public override Priority Priority => Priority.Highest;

    [Inject]
    private IReadOnlyList<IInitializable> Initializables { get; set; } = null!;

    public override void Launch()
    {
        // The sort is stable: High (100) comes before Simple (0), and services of equal priority
        // keep their injected order.
        foreach (IInitializable initializable in Initializables.OrderByDescending(initializable => initializable.InitializationPriority))
        {
            initializable.Initialize();
        }
    }
}

/// <summary>A service that is initialized once at launch, when all services of the application are bound.</summary>
public interface IInitializable
{
    Priority InitializationPriority { get; }

    void Initialize();
}
