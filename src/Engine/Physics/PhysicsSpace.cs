using System.Numerics;

namespace Brightloom.Engine.Physics;

/// <summary>
/// One step of the physics over plain arrays: fill it with <see cref="Add"/>, call <see cref="Step"/>, read positions and
/// touches, and <see cref="Clear"/> it. It knows no entities; <see cref="PhysicsSystem"/> connects it to them.
/// </summary>
public sealed class PhysicsSpace
{
    /// <summary>A sensor that gets farther than this in one step was put elsewhere; it didn't fly over what lies between.</summary>
    public const float LongestFlight = 10;

    private readonly ColliderList colliders = new();
    private readonly CollisionGrid grid = new();
    private readonly Crowd crowd = new();
    private Bounds[] bounds = [];
    private int[] walls = [];
    private SensorTouch[] touches = [];
    private int wallCount;
    private int touchCount;

    /// <summary>Where everything is, in the order of adding.</summary>
    public ReadOnlySpan<Vector2> Positions => colliders.Positions.AsSpan(0, colliders.Count);

    /// <summary>What sensors overlapped in the last step: each pair once a step, for as long as it lasts.</summary>
    public ReadOnlySpan<SensorTouch> Touches => touches.AsSpan(0, touchCount);

    public void Clear()
    {
        colliders.Clear();
        wallCount = touchCount = 0;
    }

    /// <summary>Adds a collider with its first shape and returns its index. Nothing given here may be NaN.</summary>
    /// <param name="cameFrom">Its position after the last step; a sensor also finds what lies on the way from there.</param>
    public int Add(in Collider collider, Vector2 position, Vector2 velocity, Vector2 cameFrom, float angle = 0, float scale = 1)
    {
        int index = colliders.Add(collider, position, velocity, cameFrom, angle, scale);
        if (collider.Kind == ColliderKind.Wall)
        {
            Capacity.For(wallCount + 1, ref walls);
            walls[wallCount++] = index;
        }

        return index;
    }

    /// <summary>Gives one more shape to the collider added last.</summary>
    public void AddShape(in Shape shape) => colliders.AddShape(shape);

    public void Step(float seconds)
    {
        for (int i = 0; i < colliders.Count; i++)
        {
            Move(i, seconds);
        }

        SpanBounds();
        touchCount = 0;
        crowd.Clear();
        foreach (CollisionGrid.Pair pair in grid.FindPairs(bounds.AsSpan(0, colliders.Count), colliders.Filters))
        {
            ColliderKind a = colliders.All[pair.A].Kind, b = colliders.All[pair.B].Kind;
            if (a == ColliderKind.Sensor || b == ColliderKind.Sensor)
            {
                Sense(pair.A, pair.B);
            }
            else if (a == ColliderKind.Body && b == ColliderKind.Body)
            {
                crowd.Add(colliders, pair.A, pair.B);
            }
        }

        crowd.PushApart(colliders.Positions);
        for (int i = 0; i < colliders.Count && wallCount > 0; i++)
        {
            HoldAtWalls(i);
        }
    }

    private void Move(int index, float seconds)
    {
        ref Placed mover = ref colliders.All[index];
        if (mover.Velocity == Vector2.Zero || mover.Kind == ColliderKind.Wall)
        {
            return;
        }

        Vector2 way = mover.Velocity * seconds;
        if (mover.Kind == ColliderKind.Sensor || wallCount == 0)
        {
            colliders.Positions[index] += way;
            return;
        }

        // In paces no longer than the body is thick, so that a thrown one doesn't end up behind the wall.
        int paces = (int)Math.Clamp(MathF.Ceiling(way.Length() / mover.Thickness), 1, 100);
        for (int pace = 0; pace < paces; pace++)
        {
            colliders.Positions[index] += way / paces;
            HoldAtWalls(index);
        }
    }

    private void HoldAtWalls(int index)
    {
        if (colliders.All[index].Kind != ColliderKind.Body)
        {
            return;
        }

        foreach (int wall in walls.AsSpan(0, wallCount))
        {
            if (!colliders.Filters[index].Notices(colliders.Filters[wall]) || !colliders.BoundsOf(index).Meets(colliders.BoundsOf(wall)))
            {
                continue;
            }

            float gap = colliders.Gap(wall, index, default, out Vector2 away, out _);
            if (gap < 0)
            {
                colliders.Positions[index] -= away * gap;
            }
        }
    }

    private void SpanBounds()
    {
        Capacity.For(colliders.Count, ref bounds);
        for (int i = 0; i < colliders.Count; i++)
        {
            ref Placed placed = ref colliders.All[i];
            bounds[i] = colliders.BoundsOf(i);
            if (placed.Kind != ColliderKind.Sensor)
            {
                continue;
            }

            // A sensor that moves less than its own thickness can't jump over anything.
            Vector2 position = colliders.Positions[i], path = position - placed.CameFrom;
            float way = path.LengthSquared();
            if (way > placed.Thickness * placed.Thickness && way < LongestFlight * LongestFlight)
            {
                placed.Path = path;
                bounds[i] = new Bounds(
                    Vector2.Min(position, placed.CameFrom) + placed.ReachDown,
                    Vector2.Max(position, placed.CameFrom) + placed.ReachUp);
            }
        }
    }

    private void Sense(int a, int b)
    {
        bool fromA = colliders.All[a].Kind == ColliderKind.Sensor && colliders.Filters[a].Notices(colliders.Filters[b]);
        bool fromB = colliders.All[b].Kind == ColliderKind.Sensor && colliders.Filters[b].Notices(colliders.Filters[a]);
        if (!fromA && !fromB)
        {
            return;
        }

        (int sensor, int other) = fromA ? (a, b) : (b, a);
        Vector2 path = colliders.All[sensor].Path - colliders.All[other].Path;
        if (colliders.Gap(sensor, other, path, out _, out (int OfSensor, int OfOther) shape) <= 0)
        {
            Capacity.For(touchCount + 1, ref touches);
            touches[touchCount++] = new SensorTouch(sensor, other, shape.OfSensor, shape.OfOther);
        }
    }
}
