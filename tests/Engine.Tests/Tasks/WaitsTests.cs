/*
 * Checks the waits that let async code run along with the frames of the game loop: how long they
 * take, where in a step the code goes on, and how they end by cancelling or by an error. Time
 * passes only through Step. Tests that depend on where continuations run take their loop from
 * LoopOnItsOwnThread, while the others use a plain headless one.
 */
using Brightloom.Engine.Frame;
using Brightloom.Engine.Scenes;
using Brightloom.Engine.Tasks;

namespace Brightloom.Engine.Tests.Tasks;

public sealed class WaitsTests
{
    /// <summary>
    /// Each row has a name for the message, the wait to begin and the number of steps it takes. A
    /// step is 1/60 second, so half a second needs 30, or 60 at half speed. In the chain, NextFrame
    /// takes one step and Frames(2) two more, and EndOfFrame still ends within that third one.
    /// </summary>
    public static TheoryData<string, Func<Waits, Task>, int> Lengths => new()
    {
        { "next frame", waits => waits.NextFrame(), 1 },
        { "three frames", waits => waits.Frames(3), 3 },
        { "no frame", waits => waits.Frames(0), 0 },
        { "half a second at half speed", waits => waits.Seconds(0.5), 60 },
        { "half a second at any speed", waits => waits.UnscaledSeconds(0.5), 30 },
        { "no time", waits => waits.Seconds(0), 0 },
        { "time that isn't a number", waits => waits.UnscaledSeconds(double.NaN), 0 },
        { "a condition that holds", waits => waits.Until(() => true), 0 },
        { "end of the frame", waits => waits.EndOfFrame(), 1 },
        { "one wait after another", async waits => { await waits.NextFrame(); await waits.Frames(2); await waits.EndOfFrame(); }, 3 },
        { "the first of several", waits => Task.WhenAny(waits.Frames(9), waits.Frames(2)), 2 },
        { "all of several", waits => Task.WhenAll(waits.Frames(9), waits.Frames(2)), 9 },
    };

    [Theory]
    [MemberData(nameof(Lengths))]
    public void A_wait_takes_exactly_its_frames(string what, Func<Waits, Task> begin, int frames)
    {
        var loop = new GameLoop(Platform.Headless());
        loop.Clock.Scale = 0.5f;
        // One step goes ahead, so the wait begins in a running game and not before its first
        // frame.
        loop.Step();
        Task wait = begin(loop.Waits);
        int taken = 0;
        // The limit turns a wait that never ends into a failure instead of a hanging test.
        for (; !wait.IsCompleted && taken < 200; taken++)
        {
            loop.Step();
        }

        Assert.True(frames == taken, $"{what} took {taken} frames");
    }

    [Fact]
    public void Awaited_code_goes_on_at_its_place_in_the_step()
    {
        GameLoop loop = LoopOnItsOwnThread();
        var order = new List<string>();
        SceneObject thing = loop.Scenes.Survivors.Attach(new SceneObject("thing"));
        thing.Add(new Probe(order));
        loop.Simulating += _ => order.Add("world");
        // Without this option SetResult would run the waiting code at once, inside the call, and
        // not at its place in the step.
        var worker = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        // The waits begin in another order than they are expected to end, so the result shows the
        // places in the step and not the order of the calls.
        After(loop.Waits.EndOfFrame(), "end of frame");
        After(loop.Waits.NextFrame(), "next frame");
        After(worker.Task, "other thread");
        worker.SetResult();

        loop.Step();

        Assert.Equal(["update", "other thread", "next frame", "world", "late update", "end of frame"], order);

        async void After(Task wait, string what)
        {
            await wait;
            order.Add(what);
        }
    }

    [Fact]
    public void An_answer_continues_its_waiters_in_the_same_call_and_the_first_one_wins()
    {
        var loop = new GameLoop(Platform.Headless());
        // Made without asynchronous continuations, so TrySetResult runs Listen and then Outer
        // before it returns. No step is needed, and the second answer finds the task completed and
        // returns false.
        var answer = new TaskCompletionSource<string>();
        string heard = "";
        async Task Listen() => heard += await answer.Task;
        async Task Outer()
        {
            await Task.WhenAny(Listen(), loop.Waits.Seconds(5));
            heard += "!";
        }

        Task outer = Outer();
        bool first = answer.TrySetResult("yes");
        bool second = answer.TrySetResult("no");

        Assert.Equal(("yes!", true, false, true), (heard, first, second, outer.IsCompletedSuccessfully));
    }

    [Fact]
    public void A_condition_is_tested_once_a_frame()
    {
        var loop = new GameLoop(Platform.Headless());
        int tests = 0;
        Task? wait = null;
        // The wait begins inside the first step. Until tests its condition in the call itself, and
        // this must count as the test of that frame, so the third step is the one that ends it.
        loop.Ticking += _ => wait ??= loop.Waits.Until(() => ++tests == 3);

        loop.Step();
        Assert.Equal(1, tests);
        loop.Step();
        Assert.False(wait!.IsCompleted);
        loop.Step();
        Assert.True(wait.IsCompleted);
    }

    [Fact]
    public void Waits_end_with_the_thing_they_belong_to()
    {
        var loop = new GameLoop(Platform.Headless());
        using var log = new LogLines();
        SceneObject above = loop.Scenes.Survivors.Attach(new SceneObject());
        SceneObject thing = above.Attach(new SceneObject());
        var order = new List<string>();
        Blink().Forget();
        RunOn().Forget();

        // Destroying the parent ends the Lifetime of the child too, and with it both waits.
        above.Destroy();
        loop.Step();

        // Sorted, because it doesn't matter here which of the two ends first.
        Assert.Equal(["cleaned up", "cut short: True, alive: False"], order.Order());
        // A wait that ends with its owner is no error, so Forget logs nothing.
        Assert.Empty(log.With(nameof(Blink)));
        Assert.True(loop.Waits.NextFrame(thing.Lifetime).IsCanceled);

        async Task Blink()
        {
            try
            {
                await loop.Waits.NextFrame(thing.Lifetime);
                order.Add("went on without its owner");
            }
            finally
            {
                order.Add("cleaned up");
            }
        }

        async Task RunOn()
        {
            // The inner task never completes, so only the end of the lifetime can finish this
            // wait. OrEnd then gives false instead of throwing, and the code goes on.
            bool whole = await new TaskCompletionSource().Task.WaitAsync(thing.Lifetime).OrEnd();
            order.Add($"cut short: {!whole}, alive: {thing.Exists}");
        }
    }

    [Fact]
    public void An_error_is_logged_with_its_origin_and_hurts_no_other_wait()
    {
        GameLoop loop = LoopOnItsOwnThread();
        using var log = new LogLines();
        // The condition is false when Until tests it in this call, and throws only once the clock
        // has moved. The error thus arises inside a step, where no caller could catch it.
        loop.Waits.Until(() => loop.Clock.Step == 0 ? false : throw new InvalidOperationException("bad condition")).Forget();
        Fail().Forget();
        FailUnwatched();
        Task other = loop.Waits.NextFrame();

        loop.Step();
        loop.Step();

        Assert.True(other.IsCompletedSuccessfully);
        Assert.Contains("WaitsTests.cs:", Assert.Single(log.With("bad condition")));
        // Forget names the method that failed and the place where it was started.
        Assert.Contains("Fail(), started in WaitsTests.cs:", Assert.Single(log.With("bad code")));
        Assert.Single(log.With("nobody watched"));

        async Task Fail()
        {
            await loop.Waits.NextFrame();
            throw new InvalidOperationException("bad code");
        }

        // The error of an async void method goes to the synchronization context that was current
        // when it began. Without one it would be thrown on a pool thread and end the process.
        async void FailUnwatched()
        {
            await loop.Waits.NextFrame();
            throw new InvalidOperationException("nobody watched");
        }
    }

    [Fact]
    public async Task Another_thread_can_not_await_frames()
    {
        var loop = new GameLoop(Platform.Headless());
        // NextFrame is called on a pool thread, and the error must come from there.
        await Assert.ThrowsAsync<InvalidOperationException>(() => Task.Run(() => loop.Waits.NextFrame()));
    }

    /// <summary>As in the real game, where no test runner provides for awaited code.</summary>
    private static GameLoop LoopOnItsOwnThread()
    {
        var loop = new GameLoop(Platform.Headless());
        // The context of the test runner is taken away first, or awaited code could go on there
        // instead of within a step.
        SynchronizationContext.SetSynchronizationContext(null);
        loop.UseThisThread();
        return loop;
    }

    private sealed class Probe(List<string> order) : Component, IUpdated, ILateUpdated
    {
        public void Update(FrameClock clock) => order.Add("update");

        public void LateUpdate(FrameClock clock) => order.Add("late update");
    }
}
