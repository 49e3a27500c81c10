/*
 * Registers the version check and the window to the store, both injected into
 * CheckForceUpdateCommand, as one shared instance each.
 */
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Framework.ForceUpdate;

[Install]
public sealed class ForceUpdateInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services)
    {
        services.Add<IForceUpdateChecker>().ImplementedBy<ForceUpdateChecker>().AsSingleton();
        services.Add<UpdateNotice>().ImplementedBy<UpdateNotice>().AsSingleton();
    }
}
