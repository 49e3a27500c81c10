using Keystave.Commands;
using Keystave.Environments;
using Keystave.Features;
using Keystave.Injection;
using Keystave.Json;
using Keystave.Utils;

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
        services.Add<IFeatureSuspender>().ImplementedBy<FeatureSuspender>().AsSingleton();
        services.Add<IVersionProvider>().ImplementedBy<AppVersionProvider>().AsSingleton();
        services.Add(typeof(IAttributedInstancesFactory<,>)).ImplementedBy(typeof(AttributedInstancesFactory<,>)).AsSingleton();
        services.Add(typeof(ILazyGetter<>)).ImplementedBy(typeof(LazyInject<>)).AsTransient();
        services.Add<IJsonSerializer>().ImplementedBy<DefaultJsonSerializer>().AsSingleton();
    }
}
