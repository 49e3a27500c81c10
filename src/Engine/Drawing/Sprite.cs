using System.Numerics;

namespace Brightloom.Engine.Drawing;

/// <summary>A picture in the world, as <see cref="SpriteBatch"/> takes it.</summary>
public struct Sprite
{
    public Picture Picture;

    /// <summary>Where its middle stands, in world units.</summary>
    public Vector2 Position;

    /// <summary>Smaller is nearer to the eye.</summary>
    public float Depth;

    /// <summary>In world units; a negative width mirrors the picture.</summary>
    public Vector2 Size;

    /// <summary>In radians, counter-clockwise.</summary>
    public float Angle;

    public Color Tint;

    public Color Flash;
}
