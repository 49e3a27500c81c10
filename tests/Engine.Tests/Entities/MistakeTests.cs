/*
 * Holds a table of mistakes, each under a piece of the advice that its error must give. The theory
 * receives the key alone, looks up the action, runs it on a fresh world and expects an
 * EntityException whose message contains that key. A reworded message in the engine therefore
 * needs its key changed here too.
 */
using Brightloom.Engine.Entities;

namespace Brightloom.Engine.Tests.Entities;

/// <summary>What newcomers will get wrong must fail at once and say what to do instead.</summary>
public sealed class MistakeTests
{
    private static readonly Dictionary<string, Action<World>> Mistakes = new()
    {
        ["Record the change in a command buffer"] = InsideLoop((world, entity) => world.Add<Mark>(entity)),
        ["played after the loop"] = InsideLoop((world, entity) => world.CreateBuffer().Play()),
        ["no longer exists"] = world =>
        {
            Entity gone = world.Create();
            world.Destroy(gone);
            // A newcomer may take the place of the destroyed entity, and the old handle must still
            // be refused rather than reach it.
            world.Create();
            world.Add(gone, new Health());
        },
        ["hasn't been played yet"] = world => world.Of<Health>()[world.CreateBuffer().Create()].Left = 1,
        ["has no Mark"] = InsideLoop((world, entity) => _ = world.Of<Mark>()[entity]),
        ["Take a new one each time"] = world =>
        {
            CommandBuffer buffer = world.CreateBuffer();
            buffer.Play();
            buffer.Play();
        },
        ["Exactly one entity should have Health, but 2 do"] = world =>
        {
            Creep(world);
            Creep(world);
            world.Of<Health>().Single().Left = 0;
        },
        ["which descends from it"] = world =>
        {
            Entity parent = world.Create();
            Entity child = world.Create();
            world.Attach(child, parent);
            // The parent would become a child of its own child, a circle that Attach must refuse.
            world.Attach(parent, child);
        },
        ["must implement IHoldsEntities"] = world => new Template("creep").With(new Prey()),
    };

    public static TheoryData<string> Advice => [.. Mistakes.Keys];

    [Theory]
    [MemberData(nameof(Advice))]
    public void A_mistake_says_what_to_do_instead(string advice)
    {
        EntityException error = Assert.Throws<EntityException>(() => Mistakes[advice](new World()));
        Assert.Contains(advice, error.Message, StringComparison.Ordinal);
    }

    /// <summary>
    /// Makes one creep first, because over an empty query the loop's body, and with it the mistake,
    /// would never run.
    /// </summary>
    private static Action<World> InsideLoop(Action<World, Entity> mistake) => world =>
    {
        Creep(world);
        foreach (EntityRow creep in world.With<Health>())
        {
            mistake(world, creep);
        }
    };

    private static void Creep(World world) => world.Add<Health>(world.Create());

    private struct Health
    {
        public int Left;
    }

    /// <summary>
    /// Holds an entity without implementing IHoldsEntities, which is the very mistake that the
    /// template must report.
    /// </summary>
    private record struct Prey(Entity Target);

    private struct Mark;
}
