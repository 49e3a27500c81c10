using System.Numerics;
using Brightloom.Engine.Maths;

namespace Brightloom.Engine.Physics;

/// <summary>A <see cref="Shape"/> turned and scaled with its entity; its centre still counts from the entity's position.</summary>
internal readonly struct PlacedShape
{
    public readonly Vector2 Center;

    /// <summary>From the middle of the core to the middle of its right and of its upper side.</summary>
    public readonly Vector2 Right;

    public readonly Vector2 Up;
    public readonly float Radius;

    public PlacedShape(in Shape shape, float entityAngle, float entityScale)
    {
        float scale = Math.Abs(entityScale);
        Radius = shape.Radius * scale;
        if (shape.HalfCore == Vector2.Zero && shape.Offset == Vector2.Zero)
        {
            return;
        }

        Center = shape.Offset.Turned(entityAngle) * scale;
        (float sin, float cos) = MathF.SinCos(entityAngle + shape.Angle);
        Right = new Vector2(cos, sin) * (shape.HalfCore.X * scale);
        Up = new Vector2(-sin, cos) * (shape.HalfCore.Y * scale);
    }

    public bool IsRound => Right == Vector2.Zero && Up == Vector2.Zero;

    /// <summary>Half the size at its narrowest.</summary>
    public float Thickness => Radius + MathF.Sqrt(Math.Min(Right.LengthSquared(), Up.LengthSquared()));

    public Vector2 Reach => Vector2.Abs(Right) + Vector2.Abs(Up) + new Vector2(Radius);
}
