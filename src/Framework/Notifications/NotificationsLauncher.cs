/*
 * Subscribes LocalNotifications to the focus events, without which it plans no messages.
 */
using Keystave.Modules;

namespace Brightloom.Framework.Notifications;

public sealed class NotificationsLauncher(LocalNotifications notifications) : ModuleLauncher
{
    public override void Launch() => notifications.Initialize();
}
