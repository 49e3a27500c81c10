namespace Brightloom.Vantra.Battle.Show.Looks;

/// <summary>Seems to rise and fall on its way to its target. On the ground it flies straight, as its shadow shows.</summary>
public struct FlyInArc
{
    /// <summary>Of the whole way.</summary>
    public float Length;
}

public sealed class FlyInArcSystem(World world)
    : EntitySystem(world, world.With<FlyInArc, MovingTarget>().With<Appearance, LocalTransform>())
{
    /// <summary>Of the arc, as a share of the way.</summary>
    private const float Height = 0.4f;

    private readonly Components<FlyInArc> arcs = world.Of<FlyInArc>();
    private readonly Components<MovingTarget> targets = world.Of<MovingTarget>();
    private readonly Components<Appearance> looks = world.Of<Appearance>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();

    protected override void OnUpdate()
    {
        foreach (EntityRow row in Entities)
        {
            ref float length = ref arcs[row].Length;
            float left = Vector2.Distance(transforms[row].Point, targets[row].Position);
            length = Math.Max(length, left);
            looks[row].Lift = length == 0 ? 0 : 4 * Height * left * (1 - (left / length));
        }
    }
}
