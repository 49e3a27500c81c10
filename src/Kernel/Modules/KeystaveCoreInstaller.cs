using Keystave.Commands;
using Keystave.Environments;
using Keystave.Injection;

[assembly: Keystave.Modules.KeystaveDiscoverable]

namespace Keystave.Modules;

/// <summary>Binds what every module may count on.</summary>
[Install]
public sealed class KeystaveCoreInstaller : ModuleInstaller<CoreLauncher>
{
    public override Priority Priority => Priority.Highest;

    public override void Install(IServicesRegistry services)
    {
        services.Add<IExecutor>().ImplementedBy<Executor>().AsTransient();
        services.Add<IEnvironmentChecker, IEnvironmentSetter>().ImplementedBy<EnvironmentHandler>().AsSingleton();
        services.Add(typeof(IAttributedInstancesFactory<,>)).ImplementedBy(typeof(AttributedInstancesFactory<,>)).AsSingleton();
        services.Add(typeof(ILazyGetter<>)).ImplementedBy(typeof(LazyInject<>)).AsTransient();
    }
}
