using System.Numerics;
using Brightloom.Engine.Drawing;

namespace Brightloom.Engine.Motion;

internal struct Particle
{
    public BurstStyle Style;
    public Picture Picture;
    public Color Tint;
    public Vector2 Position;
    public Vector2 Velocity;

    /// <summary>Seconds since it appeared; below 0 it is still to come.</summary>
    public float Age;
    public float Life;
    public float Size;

    /// <summary>In radians, like <see cref="Spin"/>.</summary>
    public float Angle;
    public float Spin;
}
