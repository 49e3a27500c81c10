/*
 * Plays a burst of particles at the place where an entity ends, unless its DestroyEntityTag says
 * to skip the animation.
 */
using Brightloom.Engine.Entities;
using Brightloom.Engine.Entities.Systems;
using Brightloom.Engine.Motion;
using Brightloom.Engine.Transforms;

namespace Brightloom.Vantra.Battle.Core.Deaths;

public sealed class PlayDeathBurstSystem(World world, Particles particles) : EntitySystem(world)
{
    /// <summary>
    /// Style, ending and place are all needed: an entity without a LocalTransform gets no burst
    /// here, even if it has a DeathBurst.
    /// </summary>
    private readonly Query dying = world.With<DeathBurst, DestroyEntityTag, LocalTransform>();
    private readonly Components<DeathBurst> bursts = world.Of<DeathBurst>();
    private readonly Components<DestroyEntityTag> tags = world.Of<DestroyEntityTag>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();

    protected override void OnUpdate()
    {
        foreach (Row row in dying)
        {
            if (!tags[row].SkipAnimation)
            {
                particles.Burst(bursts[row].Style, transforms[row].Point);
            }
        }
    }
}
