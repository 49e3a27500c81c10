/*
 * Binds the permission prompt as a singleton, for ShowCustomNotificationPopupCommand to receive by
 * its interface.
 */
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Framework.Notifications.Permission;

[Install]
internal sealed class CustomNotificationPopupInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services) =>
        services.Add<ICustomNotificationPermissionsPrompt>().ImplementedBy<CustomNotificationPermissionsPrompt>().AsSingleton();
}
