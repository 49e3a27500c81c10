namespace Brightloom.Framework.Notifications;

/// <summary>Tells what becomes of the messages.</summary>
public interface ILocalNotificationsEventEmitter
{
    event Action? BecomeForeground;

    event Action<bool>? AuthorizationGranted;

    event Action<NotificationData>? TappedOnNotification;

    event Action<IReadOnlyList<NotificationData>>? ScheduledNotifications;
}
