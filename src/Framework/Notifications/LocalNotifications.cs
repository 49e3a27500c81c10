using Brightloom.Engine.Notifications;

namespace Brightloom.Framework.Notifications;

/// <summary>What the system shows while the game is in the background, to call the player back.</summary>
public interface ILocalNotifications
{
    void RegisterProvider(BaseNotificationsProvider provider);
}

/// <summary>Tells what becomes of the messages.</summary>
public interface ILocalNotificationsEventEmitter
{
    /// <summary>The player is back; a tapped message was told before.</summary>
    event Action? BecomeForeground;

    event Action<bool>? AuthorizationGranted;

    event Action<NotificationData>? TappedOnNotification;

    event Action<IReadOnlyList<NotificationData>>? ScheduledNotifications;
}

/// <summary>The player's permission to show messages. Desktops want none: there it is always granted.</summary>
public interface ILocalNotificationAuthorizer
{
    bool IsAuthorizationGranted { get; }

    /// <summary>The system wants to be asked and wasn't yet.</summary>
    bool ShouldAskPermission { get; }

    Task<bool> AuthorizationRequest();
}

/// <summary>Bind an implementation to keep all messages back for a while.</summary>
public interface INotificationPreventer
{
    bool Forbid { get; }
}

/// <summary>
/// Collects the messages of all providers when the game goes to the background, and takes them back when the player
/// returns.
/// </summary>
public sealed class LocalNotifications(
    INotices notices,
    TimeProvider device,
    IApplicationFocusEventsEmitter focus,
    INotificationsStateKeeper state,
    IReadOnlyList<INotificationPreventer> preventers)
    : ILocalNotifications, ILocalNotificationsEventEmitter, ILocalNotificationAuthorizer
{
    private readonly List<BaseNotificationsProvider> providers = [];
    private List<NotificationData> scheduled = [];

    public event Action? BecomeForeground;

    public event Action<bool>? AuthorizationGranted;

    public event Action<NotificationData>? TappedOnNotification;

    public event Action<IReadOnlyList<NotificationData>>? ScheduledNotifications;

    public bool IsAuthorizationGranted => true;

    public bool ShouldAskPermission => false;

    public void Initialize() => focus.ApplicationPaused += isPaused =>
    {
        if (isPaused)
        {
            OnBackground();
        }
        else
        {
            OnForeground();
        }
    };

    public void RegisterProvider(BaseNotificationsProvider provider) => providers.Add(provider);

    public Task<bool> AuthorizationRequest()
    {
        state.IsAuthorizationRequested = true;
        AuthorizationGranted.Raise(IsAuthorizationGranted);
        return Task.FromResult(IsAuthorizationGranted);
    }

    private void OnForeground()
    {
        Notice? clicked = notices.TakeClicked();
        notices.Clear();
        if (clicked is not null && scheduled.Find(data => data.Data == clicked.Id && data.DeliveryTime == clicked.Time.UtcDateTime) is { } tapped)
        {
            TappedOnNotification.Raise(tapped);
            foreach (BaseNotificationsProvider provider in providers)
            {
                Guard(provider, () => provider.OnNotificationTapped(tapped));
            }
        }

        BecomeForeground.Raise();
    }

    private void OnBackground()
    {
        var collected = new List<NotificationData>();
        if (!preventers.Any(preventer => preventer.Forbid))
        {
            foreach (BaseNotificationsProvider provider in providers.OrderBy(provider => provider.Priority))
            {
                Guard(provider, () => collected.AddRange([.. provider.GetNotificationsData(collected).Select(InDaytime)]));
            }
        }

        scheduled = DeliveryTimes.SpreadOut(collected);
        notices.Plan([.. scheduled.Select(data => new Notice(data.Data, data.DeliveryTime, data.Title, data.Body, data.LargeIcon))]);
        ScheduledNotifications.Raise(scheduled);
    }

    private NotificationData InDaytime(NotificationData data) =>
        data with { DeliveryTime = DeliveryTimes.OutOfTheNight(data.DeliveryTime, device.LocalTimeZone) };

    // One broken feature must not silence the others.
    private static void Guard(BaseNotificationsProvider provider, Action action) =>
        Safely.Run(action, $"Notifications of {provider.GetType().Name}");
}
