using Keystave.Modules;
using Keystave.Ticking;

namespace Keystave.Injection;

/// <summary>Binds what gives services access to the container and to the frame.</summary>
[Install]
public sealed class ContainerInstaller : ModuleInstaller<TickLauncher>
{
    public override Priority Priority => Priority.High;

    public override void Install(IServicesRegistry services)
    {
        services.Add<ITickProvider, TickableProxy>().ImplementedBy<TickableProxy>().AsSingleton();
        services.Add<IInjector, IInstanceProvider, IResolver>().ImplementedBy<ContainerWrapper>().AsTransient();
    }
}
