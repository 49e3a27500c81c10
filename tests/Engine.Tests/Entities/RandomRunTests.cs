/*
 * Drives a World and a NaiveWorld through the same random commands and compares them after every
 * played buffer. Record puts each command into a buffer and a matching step into a list; the
 * buffer is played first, then the steps run on the model. AssertEqual compares number, existence,
 * descriptions and query results. everSeen keeps the handles of the dead and the unplayed as well,
 * so commands also go to entities that aren't there.
 */
using Brightloom.Engine.Entities;
using Brightloom.Engine.Maths;

namespace Brightloom.Engine.Tests.Entities;

/// <summary>Identity is where entity worlds break, so a long random life is compared with a naive model step by step.</summary>
public sealed class RandomRunTests
{
    private readonly World world = new();
    private readonly NaiveWorld model = new();
    /// <summary>
    /// Starts with None, so that commands aimed at nobody are tried too.
    /// </summary>
    private readonly List<Entity> everSeen = [Entity.None];
    private Rng rng;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void A_long_random_life_equals_the_naive_model(uint seed)
    {
        // The seed fixes the whole run, so a failure can be repeated.
        rng = new Rng(seed);
        for (int i = 0; i < 4000; i++)
        {
            // So many that the world must soon grow.
            world.Destroy(world.Create());
        }

        for (int round = 0; round < 150; round++)
        {
            // Two buffers recorded in turn and played one after the other: the dead and the unborn are met on the way.
            CommandBuffer[] buffers = [world.CreateBuffer(), world.CreateBuffer()];
            // Steps wait here as closures, because the model must change when a buffer is played
            // and not when it is recorded. If buffer 0 destroys an entity that buffer 1 creates,
            // both sides ignore the destruction and the entity lives on.
            List<Action>[] expected = [[], []];
            for (int i = rng.NextInt(0, 60); i > 0; i--)
            {
                int which = rng.NextInt(0, 2);
                Record(buffers[which], expected[which]);
            }

            for (int which = 0; which < 2; which++)
            {
                buffers[which].Play();
                expected[which].ForEach(step => step());
                AssertEqual();
            }

            // In about one round of eight the storage is squeezed, which must change nothing that
            // can be seen from outside.
            if (rng.NextInt(0, 8) == 0)
            {
                world.Squeeze();
                AssertEqual();
            }
        }

        foreach (Entity entity in everSeen.FindAll(world.Exists))
        {
            // The list was made before the loop, and destroying a parent takes its children along,
            // so a later entry may be gone by now.
            if (world.Exists(entity))
            {
                world.Destroy(entity);
            }
        }

        Assert.Equal(0, world.Count);
        // No component may outlive its entity, not even in the storage of its type.
        Assert.Equal(0, world.Of<Number>().Count + world.Of<Tag>().Count + world.Of<string>().Count + world.Of<Items<int>>().Count);
    }

    /// <summary>
    /// Adds one random command to the buffer and its twin to the expected steps. The later of two
    /// random places is taken as target, so about three of four targets come from the newer half of
    /// everSeen.
    /// </summary>
    private void Record(CommandBuffer buffer, List<Action> expected)
    {
        // Mostly recent entities, so that many commands reach someone alive.
        Entity target = everSeen[Math.Max(rng.NextInt(0, everSeen.Count), rng.NextInt(0, everSeen.Count))];
        int value = rng.NextInt(0, 1000);
        switch (rng.NextInt(0, 12))
        {
            case 0:
                // One to nineteen at once, since creation is drawn only once in twelve times while
                // destruction is drawn three times.
                for (int i = rng.NextInt(1, 20); i > 0; i--)
                {
                    Entity created = buffer.Create();
                    // The handle is known before the buffer is played, so later commands in either
                    // buffer can already aim at it.
                    everSeen.Add(created);
                    expected.Add(() => model.Create(created));
                }

                break;
            case 1 or 2 or 3:
                buffer.Destroy(target);
                expected.Add(() => model.Destroy(target));
                break;
            case 4 or 5:
                buffer.Add(target, new Number(value));
                expected.Add(() => model.Add(target, new Number(value)));
                break;
            case 6:
                buffer.Remove<Number>(target);
                expected.Add(() => model.Remove(target, typeof(Number)));
                break;
            case 7:
                buffer.Add(target, default(Tag));
                expected.Add(() => model.Add(target, default(Tag)));
                break;
            case 8:
                buffer.Remove<Tag>(target);
                expected.Add(() => model.Remove(target, typeof(Tag)));
                break;
            case 9:
                buffer.Add(target, $"name {value}");
                expected.Add(() => model.Add(target, $"name {value}"));
                break;
            case 10:
                buffer.Append(target, value);
                expected.Add(() => model.Append(target, value));
                break;
            default:
                // Only upwards in age, so that no circle can come about.
                Entity parent = everSeen[rng.NextInt(0, everSeen.IndexOf(target) + 1)];
                // The draw reaches from None at place 0 up to the target itself, and neither can
                // be its parent. A target of None can draw only None and is skipped as well.
                if (parent != target && parent != Entity.None)
                {
                    buffer.Attach(target, parent);
                    expected.Add(() => model.Attach(target, parent));
                }

                break;
        }
    }

    private void AssertEqual()
    {
        Assert.Equal(model.Entities.Count(), world.Count);
        foreach (Entity entity in everSeen)
        {
            Assert.True(model.Exists(entity) == world.Exists(entity), $"{entity} exists only in one of the two");
        }

        // Goes by the model's entities; with equal counts and equal existence that covers the
        // world's too.
        foreach (Entity entity in model.Entities)
        {
            Assert.Equal(model.Describe(entity, typeof(Number), typeof(Tag), typeof(string), typeof(List<int>)), Describe(entity));
        }

        // Compares sequences, so the order in which a query meets its entities counts as well as
        // who is met.
        Assert.Equal(model.With(typeof(Number), typeof(Tag)), Met(world.With<Number>().Without<Tag>()));
        Assert.Equal(model.With(typeof(string), typeof(Number)), Met(world.With<string>().Without<Number>()));
    }

    /// <summary>
    /// Must build its text exactly as NaiveWorld.Describe does, with the same order of component
    /// types and the same words between. The world's Items&lt;int&gt; is matched with the model's
    /// List&lt;int&gt;, so its own text must look like "[3, 14]".
    /// </summary>
    private string Describe(Entity entity)
    {
        string[] components =
        [
            .. Text<Number>(entity), .. Text<Tag>(entity), .. Text<string>(entity), .. Text<Items<int>>(entity),
        ];
        var children = new List<Entity>();
        foreach (Entity child in world.ChildrenOf(entity))
        {
            children.Add(child);
        }

        return $"{entity} {string.Join(" ", components)} under {world.ParentOf(entity)} over {string.Join(" ", children)}";
    }

    /// <summary>
    /// Gives an empty array for a missing component, so that spreading it into the list leaves no
    /// trace.
    /// </summary>
    private string[] Text<T>(Entity entity) => world.Of<T>().TryGet(entity, out T? component) ? [component!.ToString()!] : [];

    private static List<Entity> Met(Query query)
    {
        var met = new List<Entity>();
        foreach (EntityRow e in query)
        {
            met.Add(e);
        }

        return met;
    }

    private readonly record struct Number(int Value);

    private readonly record struct Tag;
}
