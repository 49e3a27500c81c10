/*
 * Advances the angle by BaseAngleSpeed times Modifier each second, so a Modifier of 0 halts the
 * spin and a negative one reverses it.
 */
namespace Brightloom.Vantra.Battle.Rules.Movement;

public sealed class RotationSystem(World world) : EntitySystem(world)
{
    private readonly Query spinning = world.With<Rotate, LocalTransform>();
    private readonly Components<Rotate> rotations = world.Of<Rotate>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();

    protected override void OnUpdate()
    {
        foreach (EntityRow row in spinning)
        {
            // Kept within one turn, where a float is still exact after an hour.
            float angle = transforms[row].Angle + (rotations[row].BaseAngleSpeed * rotations[row].Modifier * Delta);
            // The remainder keeps its sign: -7 becomes about -0.72, not a positive angle.
            transforms[row].Angle = angle % MathF.Tau;
        }
    }
}
