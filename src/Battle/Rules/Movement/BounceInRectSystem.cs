/*
 * Mirrors the direction of entities that have left their rectangles, one axis at a time. Each
 * update first narrows the BounceRect items of a mover to their overlap, then lets Turn decide
 * about x and y, and writes the result back to MoveInDirection. It never moves the entity itself;
 * a turn is also noted in EntitySounds where the mover has it.
 */
using Brightloom.Engine.Drawing;
using Brightloom.Vantra.Battle.Show.Sounds;

namespace Brightloom.Vantra.Battle.Rules.Movement;

public sealed class BounceInRectSystem(World world, Camera camera) : EntitySystem(world)
{
    private readonly Query movers = world.With<Items<BounceRect>, MoveInDirection, LocalTransform>();
    private readonly Components<Items<BounceRect>> rects = world.Of<Items<BounceRect>>();
    private readonly Components<MoveInDirection> directions = world.Of<MoveInDirection>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private readonly Components<EntitySounds> sounds = world.Of<EntitySounds>();

    protected override void OnUpdate()
    {
        foreach (EntityRow mover in movers)
        {
            // Starts without limits, so each rectangle can only narrow the range: x from -5 to 5
            // and from 0 to 8 leaves 0 to 5.
            var least = new Vector2(float.MinValue);
            var most = new Vector2(float.MaxValue);
            foreach (ref BounceRect rect in rects[mover])
            {
                // Null parts are read from the camera on each update, so such a rectangle travels
                // with the picture.
                Vector2 center = rect.Center ?? camera.Position, half = (rect.Size ?? camera.Seen) / 2;
                least = Vector2.Max(least, center - half);
                most = Vector2.Min(most, center + half);
            }

            Vector2 point = transforms[mover].Point;
            ref Vector2 direction = ref directions[mover].TargetDirection;
            var turned = new Vector2(
                Turn(direction.X, point.X, least.X, most.X),
                Turn(direction.Y, point.Y, least.Y, most.Y));
            if (turned != direction && sounds.Has(mover))
            {
                sounds[mover].HasBounced = true;
            }

            direction = turned;
        }
    }

    /// <summary>
    /// Flips only what still points outwards. At place 5.2 with most 5, direction 1 becomes -1; at
    /// 5.1 on the next update, -1 stays, so the mover does not tremble at the edge.
    /// </summary>
    private static float Turn(float direction, float place, float least, float most) =>
        (direction < 0 && place < least) || (direction > 0 && place > most) ? -direction : direction;
}
