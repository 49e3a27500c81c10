/*
 * Binds a single LocalNotifications to its three interfaces and to its own type. The launcher asks
 * for the class itself, because Initialize, which starts the listening, is on none of the
 * interfaces.
 */
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Framework.Notifications;

[Install]
public sealed class NotificationsInstaller : ModuleInstaller<NotificationsLauncher>
{
    public override void Install(IServicesRegistry services) => services
        .Add(typeof(LocalNotifications), typeof(ILocalNotifications), typeof(ILocalNotificationsEventEmitter), typeof(ILocalNotificationAuthorizer))
        .ImplementedBy<LocalNotifications>().AsSingleton();
}

public sealed class NotificationsLauncher(LocalNotifications notifications) : ModuleLauncher
{
    public override void Launch() => notifications.Initialize();
}
