/*
 * Plans one message for each of the coming daily refreshes, as many as the configuration asks for.
 */
using Brightloom.Framework.RefreshTime;

namespace Brightloom.Vantra.Notifications;

/// <summary>Announces the next days with their new gifts and errands.</summary>
[Install]
public sealed class RefreshTimeNotificationProvider(INotificationsConfig config, TimeProvider device, IRefreshTime refreshTime)
    : GameNotificationsProvider("refresh_time", config, device)
{
    /// <summary>
    /// With 5 hours till the refresh and 3 days, the delays are 5, 29 and 53 hours; with 0 days
    /// there are none.
    /// </summary>
    protected override IEnumerable<TimeSpan> Delays() =>
        Enumerable.Range(0, Config.DaysToRemindAboutRefresh).Select(day => refreshTime.TimeTillRefresh + TimeSpan.FromDays(day));
}
