using System.Numerics;

namespace Brightloom.Engine.Transforms;

/// <summary>
/// Where an entity stands relative to its parent, or in the world if it has none. X and Y span the arena with Y
/// upward; Z only orders the picture, smaller in front.
/// </summary>
public struct LocalTransform
{
    public Vector3 Position;

    /// <summary>Turn about the Z axis in radians, counter-clockwise.</summary>
    public float Angle;

    public float Scale;

    /// <summary>Whether all of it is numbers; a sum is one only if its parts are.</summary>
    public readonly bool IsFinite => float.IsFinite(Position.X + Position.Y + Position.Z + Angle + Scale);

    /// <summary>The place in the arena, without the depth.</summary>
    public Vector2 Point
    {
        readonly get => new(Position.X, Position.Y);
        set => Position = new Vector3(value, Position.Z);
    }

    public static LocalTransform AtPoint(Vector2 point, float angle = 0, float scale = 1) => At(new Vector3(point, 0), angle, scale);

    public static LocalTransform At(Vector3 position, float angle = 0, float scale = 1) =>
        new() { Position = position, Angle = angle, Scale = scale };
}
