/*
 * Checks the life cycle that scenes give to components: the order of the calls, when each one
 * comes, and what an error or a change in the middle of a step does to it. Objects are built by
 * Make or by hand and come to life when they are attached below Survivors of a headless loop,
 * which each test then steps by hand. Probes write their calls into the shared list, and Expect
 * compares that list and empties it, so every check covers only what happened since the one
 * before.
 */
using Brightloom.Engine.Frame;
using Brightloom.Engine.Scenes;

namespace Brightloom.Engine.Tests.Scenes;

public sealed class LifeCycleTests
{
    private readonly GameLoop loop = new(Platform.Headless());
    private readonly List<string> calls = [];

    [Fact]
    public void A_component_lives_through_its_stations_in_order()
    {
        // Inject must be set before the attach below, because attaching is what calls it: the
        // whole tree is injected before the first component is created.
        loop.Scenes.Inject = component => calls.Add($"inject {component.Object.Name}");
        SceneObject parent = Make("parent", Make("child"));

        loop.Scenes.Survivors.Attach(parent);
        Expect("inject parent", "inject child", "create parent", "create child", "enable parent", "enable child");

        loop.Step();
        Expect("start parent", "start child", "update parent", "update child", "late parent", "late child");

        // The calls of the next step show only the disabling: a sleeping parent takes its child
        // out of update and late update as well.
        parent.Active = false;
        loop.Step();
        Expect("disable parent", "disable child");

        // Waking up brings no second create or start, since both come once in a life.
        parent.Active = true;
        loop.Step();
        Expect("enable parent", "enable child", "update parent", "update child", "late parent", "late child");

        parent.Destroy();
        // Destroy changes the flags at once, for the children too, while the calls to the
        // components wait for the next step. The empty Expect below proves that nothing has been
        // called yet.
        Assert.False(parent.Exists || parent.Children[0].Exists || parent.IsActive);
        Expect();
        loop.Step();
        Expect("disable parent", "disable child", "destroy parent", "destroy child");
        Assert.Empty(loop.Scenes.Survivors.Children);
    }

    [Fact]
    public void An_inactive_object_sleeps_until_it_is_activated_for_the_first_time()
    {
        SceneObject never = Make("never");
        SceneObject later = Make("later");
        never.Active = later.Active = false;
        loop.Scenes.Survivors.Attach(never);
        loop.Scenes.Survivors.Attach(later);
        loop.Step();
        // An object that was never active was never created, so its end brings no disable and no
        // destroy call either.
        never.Destroy();
        loop.Step();
        Expect();

        // Activation works inside the setter: create and enable are there without a step. Start
        // would follow in the next one.
        later.Active = true;
        Expect("create later", "enable later");
    }

    [Fact]
    public void What_an_update_builds_starts_in_the_next_step_and_what_it_destroys_is_no_longer_updated()
    {
        SceneObject victim = Make("victim");
        SceneObject builder = Make("builder");
        // The builder is attached before the victim and so is updated first. The other way round,
        // the victim would already have had its update when it is destroyed.
        loop.Scenes.Survivors.Attach(builder);
        loop.Scenes.Survivors.Attach(victim);
        loop.Step();
        calls.Clear();
        builder.Get<Probe>()!.Updating = () =>
        {
            // The hook removes itself, or the second step would build another object.
            builder.Get<Probe>()!.Updating = null;
            victim.Destroy();
            builder.Attach(Make("new"));
        };

        loop.Step();
        // The new object is created and enabled while the update still runs, but its start, update
        // and late update wait for the next step. The victim gets neither update nor late update,
        // and its disable and destroy come at the end of the step.
        Expect("update builder", "create new", "enable new", "late builder", "disable victim", "destroy victim");
        loop.Step();
        Expect("start new", "update builder", "update new", "late builder", "late new");
    }

    [Fact]
    public void An_object_may_switch_itself_off_while_it_is_created()
    {
        SceneObject shy = new("shy");
        // The first of two probes switches the object off in the middle of its creation. The
        // second is still created, but neither is enabled, and so neither is started, updated or
        // disabled.
        shy.Add(new Probe(calls) { Creating = () => shy.Active = false });
        shy.Add(new Probe(calls));
        loop.Scenes.Survivors.Attach(shy);
        loop.Step();

        Expect("create shy", "create shy");
    }

    [Fact]
    public void Moving_a_living_object_keeps_it_alive_and_follows_the_new_parent()
    {
        SceneObject thing = loop.Scenes.Survivors.Attach(Make("thing"));
        SceneObject open = loop.Scenes.Survivors.Attach(new SceneObject("open"));
        SceneObject closed = loop.Scenes.Survivors.Attach(new SceneObject("closed") { Active = false });
        loop.Step();
        calls.Clear();

        open.Attach(thing);
        Expect();
        // Between two active parents the move was silent. Below an inactive one the thing is
        // disabled in the call itself, without a step.
        closed.Attach(thing);
        Expect("disable thing");
        // Two moves are refused: a living object can't go below one that isn't alive, and thing
        // can't take in closed, which is its own parent by now. Neither attempt may change the
        // parent.
        Assert.Throws<InvalidOperationException>(() => new SceneObject("not alive yet").Attach(thing));
        Assert.Throws<InvalidOperationException>(() => thing.Attach(closed));
        Assert.Same(closed, thing.Parent);
    }

    [Theory]
    [InlineData("inject")]
    [InlineData("create")]
    [InlineData("enable")]
    [InlineData("start")]
    [InlineData("update")]
    [InlineData("late")]
    [InlineData("disable")]
    [InlineData("destroy")]
    public void A_component_that_throws_is_named_in_the_log_once_and_the_others_go_on(string station)
    {
        using var log = new LogLines();
        string name = $"bad at {station}";
        // Here injection goes through the probe itself, so that it can throw at this station too.
        // The cast holds because the test adds no components but probes.
        loop.Scenes.Inject = component => ((Probe)component).Call("inject");
        SceneObject bad = loop.Scenes.Survivors.Attach(new SceneObject(name));
        // The bad probe writes into a list of its own, so the counts below see the good one alone.
        bad.Add(new Probe([]) { ThrowsAt = station });
        SceneObject good = loop.Scenes.Survivors.Attach(Make("good"));

        loop.Step();
        loop.Step();
        // Both objects must end as well, or the stations disable and destroy would never be
        // reached.
        bad.Destroy();
        good.Destroy();
        loop.Step();

        // One line is expected although a station such as update could fail in both steps.
        Assert.Contains(nameof(Probe), Assert.Single(log.With(name)));
        Assert.Equal(2, calls.Count(call => call == "update good"));
        Assert.Equal("destroy good", calls[^1]);
        Assert.Empty(loop.Scenes.Survivors.Children);
    }

    [Fact]
    public void Steady_steps_allocate_nothing()
    {
        for (int i = 0; i < 100; i++)
        {
            loop.Scenes.Survivors.Attach(new SceneObject()).Add(new Counter());
        }

        // Listeners and a wait that outlasts the test give the step its usual work, so that these
        // paths are measured too.
        loop.Ticking += _ => { };
        loop.Simulating += _ => { };
        _ = loop.Waits.Seconds(1000);
        // The first run takes the allocations that come only once, such as lists that grow. Only
        // the second is measured.
        Play();

        long before = GC.GetAllocatedBytesForCurrentThread();
        Play();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        void Play()
        {
            for (int i = 0; i < 100; i++)
            {
                // Objects are switched while the loop runs, so enabling and disabling must not
                // allocate either. For i = 4, child 4 goes to sleep because 4 % 3 is 1, and child
                // 2 wakes up.
                loop.Scenes.Survivors.Children[i].Active = i % 3 == 0;
                loop.Scenes.Survivors.Children[i / 2].Active = i % 3 != 0;
                loop.Step();
            }
        }
    }

    private SceneObject Make(string name, params SceneObject[] children)
    {
        var made = new SceneObject(name);
        made.Add(new Probe(calls));
        foreach (SceneObject child in children)
        {
            made.Attach(child);
        }

        return made;
    }

    /// <summary>
    /// Without arguments it demands that nothing was called since the last check.
    /// </summary>
    private void Expect(params string[] expected)
    {
        Assert.Equal(expected, calls);
        calls.Clear();
    }

    /// <summary>
    /// Only counts, so whatever is allocated during the measurement comes from the engine.
    /// </summary>
    private sealed class Counter : Component, IUpdated, ILateUpdated
    {
        private int count;

        public void Update(FrameClock clock) => count++;

        public void LateUpdate(FrameClock clock) => count++;
    }

    private sealed class Probe(List<string> calls) : Component, IUpdated, ILateUpdated
    {
        public string? ThrowsAt { get; init; }

        public Action? Creating { get; init; }

        public Action? Updating { get; set; }

        public void Call(string station)
        {
            // Injection isn't recorded here, since the first test writes it down through its own
            // Inject. Other calls are recorded before the throw, so the list also shows a station
            // that failed.
            if (station != "inject")
            {
                calls.Add($"{station} {Object.Name}");
            }

            if (station == ThrowsAt)
            {
                throw new InvalidOperationException("no luck");
            }
        }

        public void Update(FrameClock clock)
        {
            Call("update");
            Updating?.Invoke();
        }

        public void LateUpdate(FrameClock clock) => Call("late");

        protected override void OnCreated()
        {
            Call("create");
            Creating?.Invoke();
        }

        protected override void OnEnabled() => Call("enable");

        protected override void OnStart() => Call("start");

        protected override void OnDisabled() => Call("disable");

        protected override void OnDestroyed() => Call("destroy");
    }
}
