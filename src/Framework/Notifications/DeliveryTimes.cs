namespace Brightloom.Framework.Notifications;

/// <summary>Moves messages to times at which they are welcome.</summary>
public static class DeliveryTimes
{
    private const int MorningHour = 8;
    private const int EveningHour = 22;

    private static readonly TimeSpan Gap = TimeSpan.FromSeconds(30);

    /// <summary>Nobody is woken: what falls into the night of that place comes at eight in the morning.</summary>
    public static DateTime OutOfTheNight(DateTime utc, TimeZoneInfo place)
    {
        DateTime there = TimeZoneInfo.ConvertTimeFromUtc(utc, place);
        return there.Hour switch
        {
            >= EveningHour => TimeZoneInfo.ConvertTimeToUtc(there.Date.AddDays(1).AddHours(MorningHour), place),
            < MorningHour => TimeZoneInfo.ConvertTimeToUtc(there.Date.AddHours(MorningHour), place),
            _ => utc,
        };
    }

    /// <summary>In the order of their times; those that would come at once come half a minute apart.</summary>
    public static List<NotificationData> SpreadOut(IEnumerable<NotificationData> notifications) =>
    [
        .. notifications.GroupBy(notification => notification.DeliveryTime)
            .SelectMany(group => group.Select((notification, index) =>
                notification with { DeliveryTime = notification.DeliveryTime + (Gap * index) }))
            .OrderBy(notification => notification.DeliveryTime),
    ];
}
