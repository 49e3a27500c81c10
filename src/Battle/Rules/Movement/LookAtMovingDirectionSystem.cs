/*
 * Turns the picture of each marked entity to its present MoveInDirection, on every update, so a
 * direction changed by bouncing or gravity shows as well.
 */
namespace Brightloom.Vantra.Battle.Rules.Movement;

public sealed class LookAtMovingDirectionSystem(World world) : EntitySystem(world)
{
    private readonly Query flying = world.With<LookAtMovingDirection, MoveInDirection, LocalTransform>();
    private readonly Components<MoveInDirection> directions = world.Of<MoveInDirection>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();

    protected override void OnUpdate()
    {
        foreach (EntityRow row in flying)
        {
            Vector2 direction = directions[row].TargetDirection;
            // Zero has no angle of its own; the entity keeps the one it last had.
            if (direction != Vector2.Zero)
            {
                transforms[row].Angle = direction.Angle();
            }
        }
    }
}
