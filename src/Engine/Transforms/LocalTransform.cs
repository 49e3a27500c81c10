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

    public static LocalTransform At(Vector3 position, float angle = 0, float scale = 1) =>
        new() { Position = position, Angle = angle, Scale = scale };
}
