/*
 * Plays one small scene with two creeps made from the same template, one of which loses its poison
 * at once. Each World.Update first runs PoisonSystem, which lowers health and records deaths in a
 * buffer, and then EndOfFrame, which plays that buffer. A creep therefore vanishes in the very
 * update that takes its last health.
 */
using System.Numerics;
using Brightloom.Engine.Entities;
using Brightloom.Engine.Entities.Systems;
using Brightloom.Engine.Transforms;

namespace Brightloom.Engine.Tests.Entities;

/// <summary>A small battle from end to end: begin here when writing a system.</summary>
public sealed class ExampleTests
{
    [Fact]
    public void A_poisoned_creep_loses_health_and_ends_with_the_frame_that_takes_the_last()
    {
        var world = new World();
        world.Systems.Root.Add<PoisonSystem>();
        // Added after PoisonSystem, so that the deaths recorded in an update are played in that
        // same update.
        world.Systems.Root.Add<EndOfFrame>();
        Template creep = new Template("creep")
            .With(LocalTransform.At(Vector3.Zero))
            .With(new Health { Left = 1 })
            .With(new Poison { PerSecond = 4 });

        Entity poisoned = world.Create(creep);
        Entity healthy = world.Create(creep);
        world.Remove<Poison>(healthy);

        world.Update(0.2f);
        // One update costs 4 * 0.2 = 0.8 of the single point of health; the next would leave -0.6,
        // which ends the creep.
        Assert.Equal(0.2f, world.Of<Health>()[poisoned].Left, 5);
        world.Update(0.2f);
        Assert.False(world.Exists(poisoned));
        Assert.Equal(1, world.Of<Health>()[healthy].Left);
    }

    private struct Health
    {
        public float Left;
    }

    private struct Poison
    {
        public float PerSecond;
    }

    /// <summary>Poison eats health; whoever has none left ends with the frame.</summary>
    private sealed class PoisonSystem(World world) : EntitySystem(world)
    {
        private readonly Query poisoned = world.With<Health, Poison>();
        private readonly Components<Health> healths = world.Of<Health>();
        private readonly Components<Poison> poisons = world.Of<Poison>();
        /// <summary>
        /// Root.Add builds PoisonSystem before EndOfFrame joins the root, so Get must already hand
        /// out the instance that the root will run.
        /// </summary>
        private readonly EndOfFrame endOfFrame = world.Systems.Get<EndOfFrame>();

        protected override void OnUpdate()
        {
            // Destroying right inside the loop would change the world under the query, so the
            // deaths wait in a buffer.
            CommandBuffer commands = endOfFrame.CreateBuffer();
            foreach (EntityRow creep in poisoned)
            {
                healths[creep].Left -= poisons[creep].PerSecond * Delta;
                if (healths[creep].Left <= 0)
                {
                    commands.Destroy(creep);
                }
            }
        }
    }

    private sealed class EndOfFrame(World world) : PlaybackPoint(world);
}
