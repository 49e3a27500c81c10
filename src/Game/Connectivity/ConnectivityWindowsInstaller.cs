using Brightloom.Framework.Connectivity.Internet;
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Vantra.Connectivity;

[Install]
public sealed class ConnectivityWindowsInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services) =>
        services.Add<INoInternetWindow>().ImplementedBy<NoInternetNotice>().AsSingleton();
}
