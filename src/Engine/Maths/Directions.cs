using System.Numerics;

namespace Brightloom.Engine.Maths;

/// <summary>
/// Directions and turns in the arena. Angles are in radians, counter-clockwise, 0 is to the right.
/// </summary>
public static class Directions
{
    /// <summary>
    /// The same direction with length 1, or zero if there is none. <see cref="Vector2.Normalize"/> makes numbers of it
    /// that spoil whatever they touch.
    /// </summary>
    public static Vector2 Direction(this Vector2 way)
    {
        float length = way.Length();
        return length > 0 && float.IsFinite(length) ? way / length : Vector2.Zero;
    }

    public static float Angle(this Vector2 way) => MathF.Atan2(way.Y, way.X);

    public static Vector2 Turned(this Vector2 way, float angle)
    {
        (float sin, float cos) = MathF.SinCos(angle);
        return new Vector2((way.X * cos) - (way.Y * sin), (way.X * sin) + (way.Y * cos));
    }

    /// <summary>The direction of length 1 at an angle.</summary>
    public static Vector2 At(float angle)
    {
        (float sin, float cos) = MathF.SinCos(angle);
        return new Vector2(cos, sin);
    }

    /// <summary>An even choice of all places within a circle around zero.</summary>
    public static Vector2 PointInCircle(this ref Rng rng, float radius) =>
        MathF.Sqrt(rng.NextFloat()) * radius * At(rng.NextFloat(0, MathF.Tau));
}
