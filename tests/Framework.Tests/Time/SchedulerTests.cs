/*
 * Checks the scheduler with the test itself as its clock: CurrentTime moves only when a test sets
 * it, and due actions run only in Tick. Plan schedules an action that writes its name into the
 * list, whose order shows what ran when.
 */
using Brightloom.Framework.Time;

namespace Brightloom.Framework.Tests.Time;

public sealed class SchedulerTests : ITimeProvider
{
    private readonly List<string> ran = [];
    private readonly Scheduler scheduler;

    public SchedulerTests() => scheduler = new Scheduler(this);

    public DateTime CurrentTime { get; private set; } = new(2026, 5, 10, 12, 0, 0, DateTimeKind.Utc);

    [Fact]
    public void What_is_due_runs_once_newest_first_and_what_it_plans_runs_in_the_next_frame()
    {
        ScheduledAction later = Plan("later", 60);
        ScheduledAction cancelledByNewer = Plan("cancelled", 0);
        Plan("first", 0);
        // Newest first means "second", then this one, then "first": the exception must not keep
        // "first" from its turn, and "second" is early enough to cancel the older action.
        scheduler.ScheduleIn(TimeSpan.Zero, () => throw new InvalidOperationException("on purpose"));
        scheduler.ScheduleIn(TimeSpan.Zero, () =>
        {
            ran.Add("second");
            cancelledByNewer.Cancel();
            Plan("planned by second", 0);
        });
        Assert.Empty(ran);

        scheduler.Tick();
        Assert.Equal(["second", "first"], ran);

        scheduler.Tick();
        scheduler.Tick();
        Assert.Equal(["second", "first", "planned by second"], ran);

        later.Cancel();
        CurrentTime = CurrentTime.AddHours(1);
        scheduler.Tick();
        Assert.Equal(3, ran.Count);
    }

    [Fact]
    public void A_planned_action_knows_how_long_it_waited()
    {
        ScheduledAction action = Plan("", 60);
        CurrentTime = CurrentTime.AddSeconds(90);

        Assert.True(action.IsReady);
        // Planned for 60 seconds and asked after 90 without a tick, so the time left is 60 - 90 =
        // -30.
        Assert.Equal((-30, 60, 90), (action.TimeLeft.TotalSeconds, action.TotalDuration.TotalSeconds, action.TimePassed.TotalSeconds));
    }

    private ScheduledAction Plan(string name, int seconds) => scheduler.ScheduleIn(TimeSpan.FromSeconds(seconds), () => ran.Add(name));
}
