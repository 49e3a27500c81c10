using System.Numerics;
using System.Runtime.Intrinsics;

namespace Brightloom.Engine.Physics;

/// <summary>
/// The upright rectangle around a collider. The upper corner is kept negated, so that one addition and one comparison
/// of four numbers tell whether two rectangles meet.
/// </summary>
internal readonly struct Bounds(Vector2 min, Vector2 max)
{
    private readonly Vector128<float> corners = Vector128.Create(min.X, min.Y, -max.X, -max.Y);

    public Vector2 Min => new(corners[0], corners[1]);

    public Vector2 Max => new(-corners[2], -corners[3]);

    public bool Meets(in Bounds other) =>
        Vector128.LessThanOrEqualAll(corners + Vector128.Shuffle(other.corners, Vector128.Create(2, 3, 0, 1)), Vector128<float>.Zero);
}
