using System.Numerics;
using Brightloom.Engine.Maths;

namespace Brightloom.Engine.Transforms;

/// <summary>
/// Where an entity is seen in the arena, its parents taken into account. <see cref="TransformSystem"/> writes it once a
/// frame; to move an entity, change its <see cref="LocalTransform"/>.
/// </summary>
public struct WorldTransform
{
    public Vector3 Position;

    /// <summary>Turn about the Z axis in radians, counter-clockwise.</summary>
    public float Angle;

    /// <summary>Width and height against the unscaled picture; below zero it is mirrored.</summary>
    public Vector2 Scale;

    /// <summary>The place in the arena, without the depth.</summary>
    public readonly Vector2 Point => new(Position.X, Position.Y);

    /// <summary>The middle of the world, upright and in full size: where everything without a parent is placed from.</summary>
    public static WorldTransform Unmoved => new() { Scale = Vector2.One };

    /// <summary>The place of what has no parent.</summary>
    public static WorldTransform Of(in LocalTransform local, Vector2 visualScale) =>
        new() { Position = local.Position, Angle = local.Angle, Scale = local.Scale * visualScale };

    /// <summary>The place of a child that stands at <paramref name="local"/> relative to this one.</summary>
    public readonly WorldTransform Carry(in LocalTransform local, Vector2 visualScale)
    {
        // Most stand on nothing that is turned.
        Vector2 way = Angle == 0 ? local.Point * Scale : (local.Point * Scale).Turned(Angle);
        bool isMirrored = Scale.X * Scale.Y < 0;
        return new WorldTransform
        {
            Position = Position + new Vector3(way, local.Position.Z),
            Angle = isMirrored ? Angle - local.Angle : Angle + local.Angle,
            Scale = Scale * local.Scale * visualScale,
        };
    }
}
