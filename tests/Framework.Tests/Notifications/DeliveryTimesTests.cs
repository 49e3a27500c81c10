/*
 * Checks two steps that shift the delivery times of notifications: one moves them out of the night
 * at the player's place, the other separates those that fall together.
 */
using Brightloom.Framework.Notifications;

namespace Brightloom.Framework.Tests.Notifications;

public sealed class DeliveryTimesTests
{
    private static readonly DateTime Evening = new(2026, 5, 10, 18, 0, 0, DateTimeKind.Utc);

    // Two hours ahead of UTC.
    private static readonly TimeZoneInfo Place = new Time.ManualTime("2026-01-01").LocalTimeZone;

    [Theory]
    [InlineData("05-10 08:00", "05-10 08:00")]
    [InlineData("05-10 21:59", "05-10 21:59")]
    [InlineData("05-10 22:00", "05-11 08:00")]
    [InlineData("05-11 03:10", "05-11 08:00")]
    [InlineData("12-31 23:30", "01-01 08:00")]
    public void Nobody_is_woken_where_they_live(string wanted, string expected)
    {
        // 22:00 there is 20:00 UTC and moves to 08:00 the next morning, 06:00 UTC; 21:59 still
        // stays. The night is judged by local time, not by UTC.
        DateTime utc = TimeZoneInfo.ConvertTimeToUtc(DateTime.Parse($"2026-{wanted}"), Place);

        DateTime moved = DeliveryTimes.OutOfTheNight(utc, Place);

        Assert.Equal(expected, $"{TimeZoneInfo.ConvertTimeFromUtc(moved, Place):MM-dd HH:mm}");
    }

    [Fact]
    public void Messages_of_the_same_moment_come_apart()
    {
        var wanted = new[] { 60, 0, 0, 0 }.Select(seconds => new NotificationData { DeliveryTime = Evening.AddSeconds(seconds) });

        // The times come out sorted. Three messages at 0 go to 0, 30 and 60 seconds, and the one
        // wanted at 60 keeps its time even though they now meet.
        Assert.Equal([0, 30, 60, 60], DeliveryTimes.SpreadOut(wanted).Select(data => (data.DeliveryTime - Evening).TotalSeconds));
    }
}
