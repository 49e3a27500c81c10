/*
 * Moves entities with a MoveInDirection by writing their place directly, without Velocity. Where
 * there is a GravityFactor, the bent velocity is stored back as direction and speed, so the next
 * update goes on from it.
 */
namespace Brightloom.Vantra.Battle.Rules.Movement;

public sealed class MoveDirectedObjectsSystem(World world) : EntitySystem(world)
{
    private readonly Query movers = world.With<MoveInDirection, MoveSpeed, LocalTransform>();
    private readonly Components<MoveInDirection> directions = world.Of<MoveInDirection>();
    private readonly Components<MoveSpeed> speeds = world.Of<MoveSpeed>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private readonly Components<GravityFactor> gravities = world.Of<GravityFactor>();

    protected override void OnUpdate()
    {
        foreach (EntityRow mover in movers)
        {
            ref Vector2 direction = ref directions[mover].TargetDirection;
            // This comes before gravity, so an entity with zero direction does not begin to fall.
            if (direction == Vector2.Zero)
            {
                continue;
            }

            Vector2 velocity = direction.Direction() * speeds[mover].CurrentValue;
            if (gravities.Has(mover))
            {
                velocity += gravities[mover].Value * Delta;
                direction = velocity;
                // Divides the modifier out again: velocity (3, -4) has length 5, and with a
                // modifier of 0.25 the base becomes 4, so the current value is 5.
                speeds[mover].SetCurrentValue(velocity.Length());
            }

            transforms[mover].Point += velocity * Delta;
        }
    }
}
