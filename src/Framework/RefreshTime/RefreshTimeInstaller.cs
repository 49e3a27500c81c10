/*
 * Binds one RefreshTime to both interfaces, so that Initialize and the scheduled actions share
 * their state.
 */
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Framework.RefreshTime;

[Install]
public sealed class RefreshTimeInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services) =>
        services.Add<IRefreshTime, IRefreshTimeScheduler>().ImplementedBy<RefreshTime>().AsSingleton();
}
