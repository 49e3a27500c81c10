/*
 * Tags an entity for destruction once its LocalTransform lies close enough to the position in its
 * MovingTarget; the tag goes through the end-of-simulation buffer.
 */
namespace Brightloom.Vantra.Battle.Rules.Deaths;

/// <summary>Ends where it was thrown to.</summary>
public struct DestroyWhenNearTarget;

public sealed class DestroyWhenNearTargetSystem(World world)
    : EntitySystem(world, world.With<DestroyWhenNearTarget, MovingTarget, LocalTransform>())
{
    /// <summary>
    /// Compared with a squared distance, which spares the root: 0.1 means closer than about 0.32
    /// units.
    /// </summary>
    private const float SquaredDistance = 0.1f;

    private readonly Components<MovingTarget> targets = world.Of<MovingTarget>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private readonly EndSimulation endSimulation = world.Systems.Get<EndSimulation>();

    protected override void OnUpdate()
    {
        foreach (EntityRow shot in Entities)
        {
            if (Vector2.DistanceSquared(transforms[shot].Point, targets[shot].Position) < SquaredDistance)
            {
                endSimulation.CreateBuffer().Add(shot, default(DestroyEntityTag));
            }
        }
    }
}
