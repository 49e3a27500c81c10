/*
 * Waits out a delay for each mover, then blends its TargetDirection towards the target by a share
 * that grows with every frame. It writes only the direction and the factor, not the position. A
 * fixed MovingTarget is preferred to the entity named by MovingTargetEntity.
 */
namespace Brightloom.Vantra.Battle.Rules.Movement;

/// <summary>Turns what has a <see cref="TargetFactor"/> towards its target, more and more.</summary>
public sealed class TurnToTargetSystem(World world, BattleRandom random) : EntitySystem(world)
{
    private readonly Query movers = world.With<TargetFactor, MoveInDirection, LocalTransform>()
        .WithAny<MovingTarget, MovingTargetEntity>();

    private readonly Components<TargetFactor> factors = world.Of<TargetFactor>();
    private readonly Components<MoveInDirection> directions = world.Of<MoveInDirection>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private readonly Components<MovingTarget> places = world.Of<MovingTarget>();
    private readonly Components<MovingTargetEntity> targets = world.Of<MovingTargetEntity>();
    private Rng rng = random.Next();

    protected override void OnUpdate()
    {
        foreach (EntityRow mover in movers)
        {
            ref TargetFactor factor = ref factors[mover];
            // A null Delay is drawn once, then counted down past zero, so it isn't drawn again.
            factor.Delay = (factor.Delay ?? rng.NextFloat(factor.MinDelay, factor.MaxDelay)) - Delta;
            if (factor.Delay > 0 || PlaceOfTarget(mover) is not { } target)
            {
                continue;
            }

            // Value grows without limit, so the clamp keeps the blend from overshooting the
            // target.
            float share = Math.Clamp(factor.Value * Delta, 0, 1);
            // Growth is in proportion: with a Delta of 0.5, a Value of 2 becomes 3, then 4.5. A
            // Value of 0 stays 0 and never turns.
            factor.Value += factor.Value * Delta;
            ref Vector2 direction = ref directions[mover].TargetDirection;
            direction = Vector2.Lerp(direction.Direction(), (target - transforms[mover].Point).Direction(), share);
        }
    }

    /// <summary>Null if the target is gone: then it flies straight on.</summary>
    private Vector2? PlaceOfTarget(EntityRow mover) => places.TryGet(mover, out MovingTarget place) ? place.Position
        : transforms.TryGet(targets[mover].Entity, out LocalTransform transform) ? transform.Point
        : null;
}
