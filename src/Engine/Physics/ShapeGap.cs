using System.Numerics;

namespace Brightloom.Engine.Physics;

/// <summary>
/// How far two shapes are apart. All cores are parallelograms, and so all points that the difference of two of them can
/// take form one polygon with point symmetry, whose edges are the sides of both. The shapes touch where the vector
/// between their middles comes within both radii of that polygon. The path of a moving shape is just one more side.
/// </summary>
internal static class ShapeGap
{
    private const int MostSides = 5;

    /// <summary>
    /// The free space from <paramref name="a"/> to <paramref name="b"/>, less than zero by how deep they overlap;
    /// <paramref name="away"/> is the direction in which b leaves a soonest.
    /// </summary>
    /// <param name="between">From the middle of a to the middle of b.</param>
    /// <param name="path">The way that a has just come; all of it counts as taken.</param>
    public static float Measure(in PlacedShape a, in PlacedShape b, Vector2 between, Vector2 path, out Vector2 away)
    {
        float radii = a.Radius + b.Radius;
        if (a.IsRound && b.IsRound)
        {
            return BetweenPoints(between, path, out away) - radii;
        }

        between += path / 2;
        Span<Vector2> sides = stackalloc Vector2[MostSides];
        int count = 0;
        Keep(a.Right, sides, ref count);
        Keep(a.Up, sides, ref count);
        Keep(b.Right, sides, ref count);
        Keep(b.Up, sides, ref count);
        Keep(path / 2, sides, ref count);
        return FromPolygon(sides[..count], between, out away) - radii;
    }

    /// <summary>The same rule for two circles, which nearly all pairs are.</summary>
    private static float BetweenPoints(Vector2 between, Vector2 path, out Vector2 away)
    {
        if (path != Vector2.Zero)
        {
            between += path * Math.Clamp(-Vector2.Dot(between, path) / path.LengthSquared(), 0, 1);
        }

        float apart = between.Length();
        away = apart > 0 ? between / apart : Vector2.UnitX;
        return apart;
    }

    private static void Keep(Vector2 side, Span<Vector2> sides, ref int count)
    {
        if (side != Vector2.Zero)
        {
            sides[count++] = side;
        }
    }

    /// <summary>Distance from the polygon's edge, negative inside.</summary>
    private static float FromPolygon(ReadOnlySpan<Vector2> sides, Vector2 point, out Vector2 away)
    {
        bool inside = true;
        float nearest = float.MaxValue;
        Vector2 step = default, outward = default;
        for (int i = 0; i < sides.Length; i++)
        {
            Vector2 side = sides[i];

            // Of the two edges along this side, the one on the point's own half of the polygon.
            float height = Cross(side, point);
            float facing = height < 0 ? -1 : 1;
            Vector2 middle = default, half = side;
            for (int j = 0; j < sides.Length; j++)
            {
                Vector2 other = sides[j];
                float turn = Cross(side, other);
                if (turn != 0)
                {
                    middle += other * (turn * facing > 0 ? 1 : -1);
                }
                else if (i != j)
                {
                    // Parallel sides lie end to end on the same edge.
                    half += other * (Vector2.Dot(side, other) < 0 ? -1 : 1);
                }
            }

            inside &= Math.Abs(height) < Math.Abs(Cross(side, middle));
            float along = Vector2.Dot(point - middle, half) / half.LengthSquared();
            Vector2 toPoint = point - (middle + (half * Math.Clamp(along, -1, 1)));
            float distance = toPoint.LengthSquared();
            if (distance < nearest)
            {
                nearest = distance;
                step = toPoint;
                outward = new Vector2(-side.Y, side.X) * facing;
            }
        }

        nearest = MathF.Sqrt(nearest);
        away = nearest > 1e-6f ? step / (inside ? -nearest : nearest) : Vector2.Normalize(outward);
        return inside ? -nearest : nearest;
    }

    private static float Cross(Vector2 a, Vector2 b) => (a.X * b.Y) - (a.Y * b.X);
}
