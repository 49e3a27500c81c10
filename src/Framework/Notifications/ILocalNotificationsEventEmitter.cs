namespace Brightloom.Framework.Notifications;

/// <summary>Tells what becomes of the messages.</summary>
public interface ILocalNotificationsEventEmitter
{
    /// <summary>The player is back; a tapped message was told before.</summary>
    event Action? BecomeForeground;

    event Action<bool>? AuthorizationGranted;

    event Action<NotificationData>? TappedOnNotification;

    event Action<IReadOnlyList<NotificationData>>? ScheduledNotifications;
}
