/*
 * Checks when an event read from JSON counts as running, with one moment on either side of its
 * limits.
 */
using Brightloom.Vantra.Meta.Events;
using Newtonsoft.Json;

namespace Brightloom.Vantra.Tests.Meta.Events;

public sealed class EventConfigTests
{
    /// <summary>
    /// Both limits are outside the event, and a missing one doesn't restrict it. The last two rows
    /// end at 02:00 in a zone two hours ahead, which is midnight in UTC.
    /// </summary>
    [Theory]
    [InlineData("{}", "2026-12-01 00:00:00", true)]
    [InlineData("{Start: '2026-12-01T00:00:00Z'}", "2026-12-01 00:00:00", false)]
    [InlineData("{Start: '2026-12-01T00:00:00Z'}", "2026-12-01 00:00:01", true)]
    [InlineData("{Start: '2026-12-01', End: '2026-12-03'}", "2026-12-02 23:59:59", true)]
    [InlineData("{Start: '2026-12-01', End: '2026-12-03'}", "2026-12-03 00:00:00", false)]
    [InlineData("{End: '2026-12-03T02:00:00+02:00'}", "2026-12-02 23:59:59", true)]
    [InlineData("{End: '2026-12-03T02:00:00+02:00'}", "2026-12-03 00:00:01", false)]
    public void An_event_is_due_between_its_times_in_whatever_zone_they_are_written(string planned, string now, bool expected) =>
        Assert.Equal(expected, JsonConvert.DeserializeObject<GenericEventConfig>(planned)!.IsDueAt(DateTime.Parse(now + "Z").ToUniversalTime()));
}
