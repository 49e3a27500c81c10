/*
 * Carries the flag of NotificationsStateKeeper into the save and back.
 */
using Keystave.Saves;

namespace Brightloom.Framework.Notifications;

public sealed class NotificationsStateSaveData : SaveComponent
{
    public override string Name => "LocalNotifications";

    public bool IsAuthorizationRequested { get; set; }
}
