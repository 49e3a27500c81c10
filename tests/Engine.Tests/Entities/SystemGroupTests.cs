/*
 * Checks how a group runs its systems and how a playback point orders its buffers. Systems note
 * their names in a shared list when they run, so the tests read from it who ran and in what order.
 * The constructor sets the world's factory to pass that list to them, which has to happen before
 * the first system is added.
 */
using Brightloom.Engine.Entities;
using Brightloom.Engine.Entities.Systems;

namespace Brightloom.Engine.Tests.Entities;

public sealed class SystemGroupTests
{
    private readonly World world = new();
    private readonly List<string> ran = [];

    /// <summary>
    /// Recorders have constructors that take the list as well; Group and Point take the world
    /// alone.
    /// </summary>
    public SystemGroupTests() => world.Systems.Factory = (type, world) =>
        (EntitySystem)(type.IsAssignableTo(typeof(Recorder)) ? Activator.CreateInstance(type, world, ran) : Activator.CreateInstance(type, world))!;

    [Fact]
    public void A_system_that_throws_is_off_or_lacks_what_it_needs_holds_up_nobody()
    {
        Group group = world.Systems.Root.Add<Group>();
        // A notes its name before its work throws, so it still shows up in the list, and D after
        // it must run all the same.
        group.Add<A>().Work = () => throw new InvalidOperationException("Expected by a test.");
        group.Add<B>().Enabled = false;
        group.Add<Picky>();
        group.Add<D>();

        world.Update(0);
        Assert.Equal(["A", "D"], ran);

        ran.Clear();
        // Picky needs an entity with a Tag, so it joins in only from here on.
        world.Add<Tag>(world.Create());
        world.Update(0);
        Assert.Equal(["A", "Picky", "D"], ran);

        ran.Clear();
        group.Enabled = false;
        world.Update(0);
        Assert.Empty(ran);
    }

    [Fact]
    public void Buffers_of_a_point_play_in_the_order_of_their_creation()
    {
        Point point = world.Systems.Root.Add<Point>();
        Entity hero = world.Create();
        CommandBuffer first = point.CreateBuffer();
        CommandBuffer second = point.CreateBuffer();
        // Recorded before the other command but in the later buffer. Played by creation, the Tag
        // is added and then removed; played by recording, it would stay.
        second.Remove<Tag>(hero);
        first.Add(hero, default(Tag));

        world.Update(0);
        Assert.False(world.Of<Tag>().Has(hero));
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

    private sealed class D(World world, List<string> ran) : Recorder(world, ran);

    private sealed class Picky(World world, List<string> ran) : Recorder(world, ran, needed: world.With<Tag>());

    private sealed class Group(World world) : SystemGroup(world);

    private sealed class Point(World world) : PlaybackPoint(world);

    private struct Tag;
}
