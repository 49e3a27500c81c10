using System.Numerics;

namespace Brightloom.Engine.Physics;

/// <summary>
/// The outline of a collider: a core (a point, a line or a rectangle) and everything within <see cref="Radius"/> of it.
/// That one description covers circles, capsules and boxes, so any two of them are compared by the same rule.
/// </summary>
public struct Shape
{
    /// <summary>Where the middle lies, seen from the entity.</summary>
    public Vector2 Offset;

    /// <summary>Turn against the entity in radians, counter-clockwise.</summary>
    public float Angle;

    /// <summary>Half of the core's width and height: zero for a circle, a width alone for a capsule.</summary>
    public Vector2 HalfCore;

    public float Radius;

    public static Shape Circle(float radius, Vector2 offset = default) => new() { Radius = radius, Offset = offset };

    /// <summary>A capsule whose length, lying along X, includes the round ends.</summary>
    public static Shape Capsule(float length, float radius, float angle = 0, Vector2 offset = default) => new()
    {
        HalfCore = new Vector2(Math.Max((length / 2) - radius, 0), 0),
        Radius = radius,
        Angle = angle,
        Offset = offset,
    };

    public static Shape Box(Vector2 size, float angle = 0, Vector2 offset = default) =>
        new() { HalfCore = size / 2, Angle = angle, Offset = offset };
}
