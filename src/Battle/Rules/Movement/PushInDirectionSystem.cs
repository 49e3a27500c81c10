/*
 * Sets the velocity of each entity it matches to the direction of its push times its current
 * speed, on every update. The query leaves out whatever has FreezeMovement, so this system doesn't
 * touch a frozen entity's velocity.
 */
using Brightloom.Engine.Physics;

namespace Brightloom.Vantra.Battle.Rules.Movement;

public sealed class PushInDirectionSystem(World world) : EntitySystem(world)
{
    private readonly Query pushed = world.With<PushInDirection, MoveSpeed, Velocity>().Without<FreezeMovement>();
    private readonly Components<PushInDirection> directions = world.Of<PushInDirection>();
    private readonly Components<MoveSpeed> speeds = world.Of<MoveSpeed>();
    private readonly Components<Velocity> velocities = world.Of<Velocity>();

    protected override void OnUpdate()
    {
        foreach (EntityRow row in pushed)
        {
            // A zero direction leaves the velocity as it was; it doesn't stop the entity.
            if (directions[row].TargetDirection != Vector2.Zero)
            {
                velocities[row].Value = directions[row].TargetDirection.Direction() * speeds[row].CurrentValue;
            }
        }
    }
}
