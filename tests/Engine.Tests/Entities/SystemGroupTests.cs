using Brightloom.Engine.Entities;
using Brightloom.Engine.Entities.Systems;

namespace Brightloom.Engine.Tests.Entities;

public sealed class SystemGroupTests
{
    private readonly World world = new();
    private readonly List<string> ran = [];

    public SystemGroupTests() => world.Systems.Factory = (type, world) =>
        type == typeof(Group) ? new Group(world) : (EntitySystem)Activator.CreateInstance(type, world, ran)!;

    /// <summary>The places asked for by A to D, who are added in this order, and how they run.</summary>
    public static TheoryData<Place?, Place?, Place?, Place?, string> Orders => new()
    {
        { null, null, null, null, "A B C D" },
        { Place.Last, null, Place.First, null, "C B D A" },
        { Place.Middle.After<D>(), null, null, null, "B C D A" },
        { null, null, null, Place.Middle.Before<B>(), "A C D B" },
        { Place.Last.After<C>(), Place.Last, Place.Last, Place.First, "D B C A" },
        { Place.Middle.After<B>().After<D>(), null, Place.Middle.Before<B>(), null, "C B D A" },
        { Place.First.Before<B>().After<Elsewhere>(), null, null, null, "A B C D" },
        { Place.Middle.After<B>(), Place.Middle.After<C>(), Place.Middle.After<A>(), null, "A after B after C after A" },
        { Place.First.After<D>(), null, null, null, "A can't run after D" },
        { null, Place.First, Place.Middle.Before<B>(), null, "C can't run before B" },
    };

    [Theory]
    [MemberData(nameof(Orders))]
    public void Members_run_by_band_then_by_rule_then_as_added(Place? a, Place? b, Place? c, Place? d, string expected)
    {
        var group = world.Systems.Get<Group>();
        group.Add<A>(a);
        group.Add<B>(b);
        group.Add<C>(c);
        group.Add<D>(d);
        try
        {
            Assert.Equal(expected, string.Join(" ", group.Members));
        }
        catch (InvalidOperationException error)
        {
            Assert.Contains(expected, error.Message, StringComparison.Ordinal);
        }
    }

    [Fact]
    public void A_system_that_throws_is_off_or_lacks_what_it_needs_holds_up_nobody()
    {
        Group group = world.Systems.Root.Add<Group>();
        group.Add<A>().Work = () => throw new InvalidOperationException("Expected by a test.");
        group.Add<B>().Enabled = false;
        group.Add<Picky>();
        group.Add<D>();

        world.Update(0);
        Assert.Equal(["A", "D"], ran);

        ran.Clear();
        world.Add<Tag>(world.Create());
        world.Update(0);
        Assert.Equal(["A", "Picky", "D"], ran);

        ran.Clear();
        group.Enabled = false;
        world.Update(0);
        Assert.Empty(ran);
    }

    [Fact]
    public void Buffers_of_a_point_play_in_the_order_of_their_creation_and_late_ones_wait_for_its_next_turn()
    {
        var point = new Point(world);
        world.Systems.Root.Add(point);
        Entity hero = world.Create();
        CommandBuffer first = point.CreateBuffer();
        CommandBuffer second = point.CreateBuffer();
        second.Remove<Tag>(hero);
        first.Add<Tag>(hero);
        first.Add(hero, new Farewell(() => point.CreateBuffer().Add<Tag>(hero)));
        second.Remove<Farewell>(hero);

        world.Update(0);
        Assert.False(world.Of<Tag>().Has(hero));
        world.Update(0);
        Assert.True(world.Of<Tag>().Has(hero));
    }

    private abstract class Recorder(World world, List<string> ran, Query? needed = null) : EntitySystem(world, needed: needed)
    {
        public Action Work { get; set; } = () => { };

        protected override void OnUpdate()
        {
            ran.Add(ToString());
            Work();
        }
    }

    private sealed class A(World world, List<string> ran) : Recorder(world, ran);

    private sealed class B(World world, List<string> ran) : Recorder(world, ran);

    private sealed class C(World world, List<string> ran) : Recorder(world, ran);

    private sealed class D(World world, List<string> ran) : Recorder(world, ran);

    private sealed class Picky(World world, List<string> ran) : Recorder(world, ran, needed: world.With<Tag>());

    private sealed class Elsewhere(World world, List<string> ran) : Recorder(world, ran);

    private sealed class Group(World world) : SystemGroup(world);

    private sealed class Point(World world) : PlaybackPoint(world);

    private struct Tag;

    private sealed class Farewell(Action say) : IDisposable
    {
        public void Dispose() => say();
    }
}
