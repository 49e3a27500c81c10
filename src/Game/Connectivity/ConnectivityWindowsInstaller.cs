/*
 * Binds INoInternetWindow to a single NoInternetNotice, so that callers needn't know the window
 * itself.
 */
using Brightloom.Framework.Connectivity.Internet;

namespace Brightloom.Vantra.Connectivity;

[Install]
public sealed class ConnectivityWindowsInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services) =>
        services.Add<INoInternetWindow>().ImplementedBy<NoInternetNotice>().AsSingleton();
}
