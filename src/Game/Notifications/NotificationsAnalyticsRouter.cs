/*
 * Turns the last announced schedule and the last tapped notification into one analytics event for
 * each delivered message. Both arrive through events and wait in fields until the app comes to the
 * foreground or closes; the report then reads and clears them. Granting the permission sends an
 * event of its own with the same status flag.
 */
using Brightloom.Framework.Analytics;
using Brightloom.Framework.Notifications;

namespace Brightloom.Vantra.Notifications;

/// <summary>Reports, when the player returns or closes the game instead, which messages they were shown and which one brought them back.</summary>
[AnalyticsEventRouter]
public sealed class NotificationsAnalyticsRouter : BaseAnalyticsEventRouter
{
    private static readonly TimeSpan Soon = TimeSpan.FromMinutes(30);

    private readonly TimeProvider device;
    private readonly ILocalNotificationAuthorizer authorizer;
    private IReadOnlyList<NotificationData> scheduled = [];
    private NotificationData? tapped;

    public NotificationsAnalyticsRouter(
        ILocalNotificationsEventEmitter notifications, ILocalNotificationAuthorizer authorizer, TimeProvider device, AppLife app)
    {
        this.device = device;
        this.authorizer = authorizer;
        // Each announcement replaces the list before it, so only the latest plan is ever reported.
        notifications.ScheduledNotifications += planned => scheduled = planned;
        notifications.TappedOnNotification += notification => tapped = notification;
        notifications.BecomeForeground += () => Report(ReportDelivered);
        app.Closing += () => Report(ReportDelivered);
        notifications.AuthorizationGranted += _ => Report(() =>
            Analytics.TrackGameEvent("notification_confirm", new Dictionary<string, object?> { ["status"] = Status }));
    }

    private int Status => authorizer.IsAuthorizationGranted.ToZeroOneFlag();

    private void ReportDelivered()
    {
        DateTime now = device.GetUtcNow().UtcDateTime;
        // Delivery is inferred from the clock: a message counts as delivered once its planned time
        // has come.
        NotificationData[] delivered = [.. scheduled.Where(notification => notification.DeliveryTime <= now)];
        foreach (NotificationData notification in delivered)
        {
            // Converted by timer means that less than Soon has passed since delivery: a message of
            // 12:00 counts at 12:29 but no longer at 12:30.
            Analytics.TrackGameEvent("notification_status", new Dictionary<string, object?>
            {
                ["status"] = Status,
                ["push_id"] = notification.Data,
                ["type"] = "local",
                ["is_converted"] = (notification == tapped).ToZeroOneFlag(),
                ["is_converted_by_timer"] = (now - notification.DeliveryTime < Soon).ToZeroOneFlag(),
                ["push_sent_amount"] = delivered.Length,
                ["push_text"] = notification.Body,
                ["local_timestamp"] = $"{TimeZoneInfo.ConvertTimeFromUtc(notification.DeliveryTime, device.LocalTimeZone):yyyy-MM-dd HH:mm:ss}",
            });
        }

        // Clearing both keeps the next report from repeating these messages. A tap therefore has
        // to arrive before this method runs to count for its message.
        scheduled = [];
        tapped = null;
    }
}
