/*
 * Checks that wheels wait for each other, so that the next one draws only after the one before has
 * been shown and its wins given. Process puts a Sample in line, WheelTurns shows it through the
 * Watcher, and the test decides when the showing ends by completing the task it dequeues. The
 * samples write what happens into one shared list, whose order is the result.
 */
using System.Diagnostics.CodeAnalysis;

namespace Brightloom.Vantra.Battle.Tests.Rules.Wheels;

public sealed class WheelTurnsTests
{
    private readonly Watcher player = new();
    private readonly List<string> given = [];
    private readonly WheelTurns turns;

    public WheelTurnsTests() => turns = new WheelTurns(player);

    [Fact]
    public void Wheels_turn_one_after_the_other_and_each_draws_when_its_turn_comes()
    {
        new Sample(turns, "first", given).Process();
        new Sample(turns, "second", given).Process();
        // The second wheel hasn't drawn yet: its options may depend on what the first one gives.
        Task level = turns.OnLevelUp(2);
        Assert.Equal(["first drawn"], given);

        // The sources are made without asynchronous continuations, so what waits for the task runs
        // within SetResult and the list can be checked right after.
        player.Shown.Dequeue().SetResult();
        Assert.Equal(["first drawn", "first given", "second drawn"], given);

        player.Shown.Dequeue().SetResult();
        Assert.Equal("second given", given[^1]);
        Assert.True(turns.OnLevelUp(3).IsCompletedSuccessfully);
        Assert.True(level.IsCompletedSuccessfully);
    }

    [Fact]
    public void A_wheel_that_fails_gives_its_wins_and_leaves_the_next_one_its_turn()
    {
        new Sample(turns, "first", given).Process();
        new Sample(turns, "second", given).Process();
        // A failed showing costs the player nothing, as the wins are still given. The second wheel
        // is shown within this call, which is why its source can be dequeued next.
        player.Shown.Dequeue().SetException(new InvalidOperationException("It got stuck."));
        player.Shown.Dequeue().SetResult();
        Assert.Equal(["first drawn", "first given", "second drawn", "second given"], given);
        Assert.True(turns.OnLevelUp(2).IsCompletedSuccessfully);
    }

    [Fact]
    public void After_the_run_nothing_is_given()
    {
        new Sample(turns, "first", given).Process();
        new Sample(turns, "second", given).Process();
        // Cancelling means that the run is over: unlike a failure it gives no wins, and the
        // waiting wheel doesn't even draw.
        player.Shown.Dequeue().SetCanceled();
        Assert.Equal(["first drawn"], given);
    }

    private sealed class Sample(WheelTurns turns, string name, List<string> journal) : Wheel(turns)
    {
        public override string Name => name;

        protected internal override bool TryGetOptions([MaybeNullWhen(false)] out Selection selection)
        {
            journal.Add(name + " drawn");
            selection = new Selection([], []);
            return true;
        }

        protected internal override void Apply(Selection selection) => journal.Add(name + " given");
    }

    private sealed class Watcher : IWheelHandler
    {
        public Queue<TaskCompletionSource> Shown { get; } = [];

        public Task Show(Wheel wheel, Selection selection)
        {
            Shown.Enqueue(new TaskCompletionSource());
            return Shown.Last().Task;
        }
    }
}
