using Brightloom.Framework.Notifications;

namespace Brightloom.Vantra.Notifications;

/// <summary>Base of the game's messages: says when, and the configuration says what.</summary>
/// <param name="notificationId">The kind, as the configuration names it.</param>
public abstract class GameNotificationsProvider(string notificationId, INotificationsConfig config, TimeProvider device) : BaseNotificationsProvider
{
    protected INotificationsConfig Config => config;

    protected DateTime Now => device.GetUtcNow().UtcDateTime;

    public sealed override IEnumerable<NotificationData> GetNotificationsData(IReadOnlyList<NotificationData> collectedData) =>
        config.GetSettings(notificationId) is not { } settings ? [] :
            from delay in Delays()
            where delay > TimeSpan.Zero
            select new NotificationData
            {
                Data = notificationId,
                Title = Localize.Key(settings.Title),
                Body = Localize.Key(settings.Messages.FirstOrDefault()),
                DeliveryTime = Now + delay,
                LargeIcon = settings.Icon,
            };

    /// <summary>From now to each message; none when there is nothing to say. What is already over is left out.</summary>
    protected abstract IEnumerable<TimeSpan> Delays();
}
