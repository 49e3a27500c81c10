using Brightloom.Framework.Notifications;
using Brightloom.Framework.RefreshTime;
using Brightloom.Framework.Time;
using Brightloom.Framework;
using Brightloom.Vantra.Meta.Energy;
using Brightloom.Vantra.Meta.Features;
using Brightloom.Vantra.Meta.Watch;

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

/// <summary>Calls the player when all their energy is back.</summary>
[Install]
public sealed class EnergyNotificationsProvider(
    INotificationsConfig config, TimeProvider device, IEnergy energy, IEnergyConfig energyConfig, ITimeProvider time)
    : GameNotificationsProvider("energy_full", config, device)
{
    protected override IEnumerable<TimeSpan> Delays()
    {
        int missing = energy.MaxValue - energy.CurrentValue;
        return missing > 0 && energy.NextRestoreTime < DateTime.MaxValue
            ? [energy.NextRestoreTime - time.CurrentTime + TimeSpan.FromSeconds((missing - 1.0) * energyConfig.RefreshSeconds)]
            : [];
    }
}

/// <summary>Tells the player that the night watch earns nothing more until they come.</summary>
[Install]
public sealed class WatchNotificationsProvider(
    INotificationsConfig config, TimeProvider device, IWatch watch, IMetaFeatureSet features, ITimeProvider time)
    : GameNotificationsProvider("watch_full", config, device)
{
    protected override IEnumerable<TimeSpan> Delays() =>
        features.IsUnlocked<WatchMetaFeature>() && !watch.IsMaxCapped ? [watch.CapTime - time.CurrentTime] : [];
}

/// <summary>Misses the player a while after they last came to the game.</summary>
[Install]
public sealed class LoginNotificationsProvider : GameNotificationsProvider
{
    private DateTime lastReturn;

    public LoginNotificationsProvider(INotificationsConfig config, TimeProvider device, IApplicationFocusEventsEmitter focus)
        : base("1d_return", config, device)
    {
        lastReturn = Now;
        focus.ApplicationPaused += isPaused => lastReturn = isPaused ? lastReturn : Now;
    }

    protected override IEnumerable<TimeSpan> Delays() => [lastReturn + Config.ReturnNotificationDelay - Now];
}

/// <summary>Announces the next days with their new gifts and errands.</summary>
[Install]
public sealed class RefreshTimeNotificationProvider(INotificationsConfig config, TimeProvider device, IRefreshTime refreshTime)
    : GameNotificationsProvider("refresh_time", config, device)
{
    protected override IEnumerable<TimeSpan> Delays() =>
        Enumerable.Range(0, Config.DaysToRemindAboutRefresh).Select(day => refreshTime.TimeTillRefresh + TimeSpan.FromDays(day));
}
