using System.Numerics;

namespace Brightloom.Engine.Physics;

/// <summary>The colliders of one step in flat arrays, and how far any two of them are apart.</summary>
internal sealed class ColliderList
{
    public Placed[] All = [];
    public Vector2[] Positions = [];
    public Filter[] Filters = [];
    private PlacedShape[] shapes = [];
    private int shapeCount;

    public int Count { get; private set; }

    public void Clear() => Count = shapeCount = 0;

    public int Add(in Collider collider, Vector2 position, Vector2 velocity, Vector2 cameFrom, float angle, float scale)
    {
        int index = Count++;
        Capacity.For(Count, ref All);
        Capacity.For(Count, ref Positions);
        Capacity.For(Count, ref Filters);
        Positions[index] = position;
        Filters[index] = new Filter(collider.Category, collider.Kind == ColliderKind.Wall ? 0 : collider.Mask);
        All[index] = new Placed
        {
            Kind = collider.Kind,
            Velocity = velocity,
            CameFrom = cameFrom,
            Angle = angle,
            Scale = scale,
            FirstShape = shapeCount,
            Thickness = float.MaxValue,
            ReachDown = new Vector2(float.MaxValue),
            ReachUp = new Vector2(float.MinValue),
        };
        AddShape(collider.Shape);
        return index;
    }

    public void AddShape(in Shape shape)
    {
        Capacity.For(shapeCount + 1, ref shapes);
        ref Placed owner = ref All[Count - 1];
        var placed = new PlacedShape(shape, owner.Angle, owner.Scale);
        shapes[shapeCount++] = placed;
        owner.ShapeCount++;
        owner.Thickness = Math.Min(owner.Thickness, placed.Thickness);
        owner.ReachDown = Vector2.Min(owner.ReachDown, placed.Center - placed.Reach);
        owner.ReachUp = Vector2.Max(owner.ReachUp, placed.Center + placed.Reach);
    }

    public Bounds BoundsOf(int index) => new(Positions[index] + All[index].ReachDown, Positions[index] + All[index].ReachUp);

    /// <summary>Whether a collider is a single circle, the case that crowds are made of.</summary>
    public bool IsRound(int index, out Vector2 center, out float radius)
    {
        ref PlacedShape shape = ref shapes[All[index].FirstShape];
        (center, radius) = (shape.Center, shape.Radius);
        return All[index].ShapeCount == 1 && shape.IsRound;
    }

    /// <summary>The smallest gap between any two shapes of a pair, less than zero where they overlap.</summary>
    /// <param name="path">The way that a has just come, seen from b; all of it counts as taken.</param>
    /// <param name="away">The direction in which b leaves a soonest.</param>
    public float Gap(int a, int b, Vector2 path, out Vector2 away, out (int OfA, int OfB) nearest)
    {
        (away, nearest) = (default, default);
        float smallest = float.MaxValue;
        Vector2 between = Positions[b] - Positions[a];
        for (int i = 0; i < All[a].ShapeCount; i++)
        {
            ref PlacedShape shapeOfA = ref shapes[All[a].FirstShape + i];
            for (int j = 0; j < All[b].ShapeCount; j++)
            {
                ref PlacedShape shapeOfB = ref shapes[All[b].FirstShape + j];
                float gap = ShapeGap.Measure(shapeOfA, shapeOfB, between + shapeOfB.Center - shapeOfA.Center, path, out Vector2 direction);
                if (gap < smallest)
                {
                    (smallest, away, nearest) = (gap, direction, (i, j));
                }
            }
        }

        return smallest;
    }
}
