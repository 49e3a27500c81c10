/*
 * Checks that creating, changing and destroying entities settles into a state without garbage.
 * Battle makes a hundred shots from a template in each update, ages the older ones and plays its
 * own buffer at the end, so births and deaths balance after a few frames. The test measures only
 * after 200 updates have let the world's storage grow.
 */
using Brightloom.Engine.Entities;
using Brightloom.Engine.Entities.Systems;

namespace Brightloom.Engine.Tests.Entities;

public sealed class LifetimeTests
{
    private readonly World world = new();

    [Fact]
    public void A_busy_battle_allocates_nothing_once_it_is_warm()
    {
        world.Systems.Root.Add<Battle>();
        for (int i = 0; i < 200; i++)
        {
            world.Update(0.1f);
        }

        // Counts this thread only, so tests that run beside it don't disturb the figure.
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 200; i++)
        {
            world.Update(0.1f);
        }

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    /// <summary>Each frame a hundred shots fly off, each with a trail and a list of hits, and end a few frames later.</summary>
    private sealed class Battle(World world) : EntitySystem(world)
    {
        private readonly Template shot = MakeShot();
        /// <summary>
        /// The trail has an Age but no hits, so the query meets the shot alone.
        /// </summary>
        private readonly Query shots = world.With<Age, Items<Hit>>();
        private readonly Components<Age> ages = world.Of<Age>();
        private readonly Components<Items<Hit>> hits = world.Of<Items<Hit>>();

        protected override void OnUpdate()
        {
            CommandBuffer commands = World.CreateBuffer();
            for (int i = 0; i < 100; i++)
            {
                commands.Append(commands.Create(shot), new Hit(Entity.None));
            }

            foreach (EntityRow e in shots)
            {
                hits[e].Add(new Hit(e));
                // A shot played into the world in frame n is first met in frame n + 1 and
                // destroyed in n + 7, so 700 shots live on after each play.
                if (++ages[e].Frames == 7)
                {
                    commands.Destroy(e);
                }
            }

            commands.Play();
        }

        private static Template MakeShot()
        {
            var shot = new Template("shot");
            return shot.With<Age>().WithItems(new Hit(shot.Child("trail").With<Age>().Entity));
        }
    }

    private struct Age
    {
        public int Frames;
    }

    private record struct Hit(Entity Target) : IHoldsEntities
    {
        public void Remap(TemplateCopies copies) => Target = copies[Target];
    }
}
