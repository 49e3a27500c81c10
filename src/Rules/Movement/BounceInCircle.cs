/*
 * Checks movers against their circles and sends back one that is outside. Of the circles it has
 * left, only the one whose centre is nearest is used: the mover is set back inside that rim and
 * its direction mirrored through Bounce, which also counts the turn.
 */
namespace Brightloom.Vantra.Battle.Rules.Movement;

/// <summary>An item on a flying thing that turns back at the rim.</summary>
/// <param name="Center">Null for the middle of the picture.</param>
public readonly record struct BounceCircle(float Radius, Vector2? Center = null);

public sealed class BounceInCircleSystem(World world, SeenArea seen)
    : EntitySystem(world, world.With<Items<BounceCircle>, MoveInDirection, LocalTransform>())
{
    /// <summary>Puts it a little inside, where it isn't turned back again.</summary>
    private const float JustInside = 0.99f;

    private readonly Components<Items<BounceCircle>> circles = world.Of<Items<BounceCircle>>();
    private readonly Components<MoveInDirection> directions = world.Of<MoveInDirection>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();

    protected override void OnUpdate()
    {
        Vector2 middle = seen.Middle;
        foreach (EntityRow mover in Entities)
        {
            Vector2 point = transforms[mover].Point;
            float nearest = float.MaxValue;
            BounceCircle left = default;
            foreach (ref BounceCircle circle in circles[mover])
            {
                float distance = Vector2.DistanceSquared(point, circle.Center ?? middle);
                // Squares are compared, so no root is needed; a point exactly on the rim counts as
                // inside.
                if (distance > circle.Radius * circle.Radius && distance < nearest)
                {
                    (nearest, left) = (distance, circle);
                }
            }

            if (nearest < float.MaxValue)
            {
                Vector2 center = left.Center ?? middle;
                Vector2 inward = (center - point).Direction();
                // With centre (0, 0), radius 10 and a point at (12, 0), inward is (-1, 0), the new
                // point (9.9, 0), and a direction of (1, 0) becomes (-1, 0).
                transforms[mover].Point = center - (inward * left.Radius * JustInside);
                directions[mover].Bounce(Vector2.Reflect(directions[mover].TargetDirection, inward));
            }
        }
    }
}
