/*
 * Moves each entity along a circle by turning its arm, the vector from the centre to its point,
 * and then aligns its TargetDirection with that arm. Movement along this direction changes the
 * radius, while the turn itself keeps it.
 */
namespace Brightloom.Vantra.Battle.Rules.Movement;

public sealed class RotateAroundPointSystem(World world) : EntitySystem(world)
{
    private readonly Query circling = world.With<RotateAroundPoint, MoveInDirection, LocalTransform>();
    private readonly Components<RotateAroundPoint> rotations = world.Of<RotateAroundPoint>();
    private readonly Components<MoveToRotationCenter> inward = world.Of<MoveToRotationCenter>();
    private readonly Components<MoveInDirection> directions = world.Of<MoveInDirection>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();

    protected override void OnUpdate()
    {
        foreach (EntityRow row in circling)
        {
            RotateAroundPoint rotation = rotations[row];
            // With Speed 2 and a Delta of 0.5 the arm turns by 1 radian.
            Vector2 arm = (transforms[row].Point - rotation.Center).Turned(rotation.Speed * Delta);
            transforms[row].Point = rotation.Center + arm;
            directions[row].TargetDirection = inward.Has(row) ? -arm.Direction() : arm.Direction();
        }
    }
}
