/*
 * Measures Scheduler.Tick while nothing is due, with one planned action and with 100,000. The
 * class serves as the scheduler's clock too, and its time stands still, so the plans stay in the
 * future however many frames are run and each timing meets the same load.
 */
using Brightloom.Bench.Harness;
using Brightloom.Framework.Time;

namespace Brightloom.Bench;

/// <summary>What plans for another day cost each frame until then.</summary>
public sealed class SchedulerBench : ITimeProvider
{
    private static readonly DateTime Start = new(2026, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    public DateTime CurrentTime => Start;

    public static void Run(BenchTable table)
    {
        Scheduler few = Plan(1);
        Scheduler many = Plan(100_000);
        table.Timed("1,000 frames with one action that isn't due", () => Frames(few), 0.1);
        table.Timed("the same with 100,000 actions", () => Frames(many), 0.1);
        table.Allocates("one frame", many.Tick);
    }

    private static Scheduler Plan(int actions)
    {
        var scheduler = new Scheduler(new SchedulerBench());
        for (int i = 0; i < actions; i++)
        {
            // Delays begin at one second, since a delay of zero would already be reached on the
            // stopped clock.
            scheduler.ScheduleIn(TimeSpan.FromSeconds(i + 1), static () => { });
        }

        return scheduler;
    }

    private static void Frames(Scheduler scheduler)
    {
        for (int i = 0; i < 1000; i++)
        {
            scheduler.Tick();
        }
    }
}
