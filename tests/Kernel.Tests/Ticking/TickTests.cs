/*
 * Checks the order and the independence of the work done in a frame by stepping the loop by hand
 * and recording the calls in a list. xUnit makes a new instance for each test, so list and
 * application start fresh.
 */
using Keystave.Tests.Modules;

namespace Keystave.Tests.Ticking;

public class TickTests
{
    private readonly List<string> order = [];
    private readonly TestApp app = new TestApp().Start();
    private readonly ITickProvider ticks;

    public TickTests() => ticks = app.Resolve<ITickProvider>();

    [Fact]
    public void Actions_run_newest_first_after_the_tickables_and_those_added_by_an_action_in_the_next_frame()
    {
        app.Resolve<TickingService>().Ticked = () =>
        {
            // True only in the first frame, since the list gets an entry before the second.
            if (order.Count == 0)
            {
                Add("from tickable");
            }

            order.Add("tickable");
        };
        Add("first");
        // Declared first because the action cancels itself through it.
        ICancelable once = null!;
        once = ticks.OnTick(() =>
        {
            order.Add("once");
            once.Cancel();
            Add("from action");
        });

        app.Loop.Step();
        Assert.Equal(["tickable", "from tickable", "once", "first"], order);

        order.Clear();
        order.Add("second frame");
        app.Loop.Step();
        Assert.Equal(["second frame", "tickable", "from action", "from tickable", "first"], order);
    }

    [Fact]
    public void One_that_throws_keeps_nobody_else_from_their_turn()
    {
        app.Resolve<TickingService>().Ticked = () => throw new InvalidOperationException("a broken tickable");
        Add("older");
        // Added after older, so it throws before older has its turn.
        ticks.OnTick(() => throw new InvalidOperationException("a broken action"));

        using var log = new LogLines();
        app.Loop.Step();
        app.Loop.Step();

        Assert.Equal(["older", "older"], order);
        // Two lines for two frames: neither failure is logged again in the second.
        Assert.Equal(2, log.With("a broken").Count);
    }

    private void Add(string name) => ticks.OnTick(() => order.Add(name));
}
