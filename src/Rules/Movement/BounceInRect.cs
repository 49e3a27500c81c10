/*
 * Turns movers back at the edges of the area that their rectangles share, the two axes apart from
 * each other. Only the direction changes, so a mover may still be a little outside while it flies
 * back. BounceFromLevelBoundariesSystem turns the tag into a rectangle made from the stage, which
 * BounceInRectSystem then reads like the others.
 */
namespace Brightloom.Vantra.Battle.Rules.Movement;

/// <summary>An item on a flying thing that turns back at the edges. Of several rectangles it keeps to what they share.</summary>
/// <param name="Size">Null for the size of what the camera sees.</param>
/// <param name="Center">Null for the middle of the picture.</param>
public readonly record struct BounceRect(Vector2? Size = null, Vector2? Center = null);

public sealed class BounceInRectSystem(World world, SeenArea seen)
    : EntitySystem(world, world.With<Items<BounceRect>, MoveInDirection, LocalTransform>())
{
    private readonly Components<Items<BounceRect>> rects = world.Of<Items<BounceRect>>();
    private readonly Components<MoveInDirection> directions = world.Of<MoveInDirection>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();

    protected override void OnUpdate()
    {
        Vector2 middle = seen.Middle, size = seen.Size;
        foreach (EntityRow mover in Entities)
        {
            // Without a rectangle these limits stay and nothing turns. Widths 10 and 6 around 0
            // give edges at -3 and 3.
            var least = new Vector2(float.MinValue);
            var most = new Vector2(float.MaxValue);
            foreach (ref BounceRect rect in rects[mover])
            {
                Vector2 center = rect.Center ?? middle, half = (rect.Size ?? size) / 2;
                least = Vector2.Max(least, center - half);
                most = Vector2.Min(most, center + half);
            }

            Vector2 point = transforms[mover].Point;
            Vector2 direction = directions[mover].TargetDirection;
            var turned = new Vector2(
                Turn(direction.X, point.X, least.X, most.X),
                Turn(direction.Y, point.Y, least.Y, most.Y));
            // In a corner both axes may turn, which still counts as one bounce.
            if (turned != direction)
            {
                directions[mover].Bounce(turned);
            }
        }
    }

    /// <summary>
    /// Turns only what is heading further out. At place 10.4 with most 10, a direction of 1 becomes
    /// -1; if the next frame finds it at 10.2, the -1 is kept, where a test of place alone would
    /// flip it outward again.
    /// </summary>
    private static float Turn(float direction, float place, float least, float most) =>
        (direction < 0 && place < least) || (direction > 0 && place > most) ? -direction : direction;
}

/// <summary>In a template: each copy turns back at the walls of the stage.</summary>
public struct BounceFromLevelBoundariesTag;

public sealed class BounceFromLevelBoundariesSystem(World world)
    : EntitySystem(world, world.With<BounceFromLevelBoundariesTag>(), needed: world.With<StageBoundariesData>())
{
    private readonly Components<StageBoundariesData> boundaries = world.Of<StageBoundariesData>();
    private readonly EndSimulation endSimulation = world.Systems.Get<EndSimulation>();

    protected override void OnUpdate()
    {
        CommandBuffer commands = endSimulation.CreateBuffer();
        StageBoundariesData stage = boundaries.Single();
        // With side walls only, the height is float.MaxValue around 0, which puts the upper and
        // lower edges about 1.7e38 away, out of reach.
        var rect = new BounceRect(
            stage.HasOnlySideWalls ? stage.Size with { Y = float.MaxValue } : stage.Size,
            new Vector2((stage.MinX + stage.MaxX) / 2, stage.HasOnlySideWalls ? 0 : (stage.MinY + stage.MaxY) / 2));
        foreach (EntityRow newcomer in Entities)
        {
            if (!stage.AreUnrestricted)
            {
                commands.Append(newcomer, rect);
            }

            // The tag goes even where the stage is unrestricted, so a newcomer is handled once and
            // keeps the bounds read at that time.
            commands.Remove<BounceFromLevelBoundariesTag>(newcomer);
        }
    }
}
