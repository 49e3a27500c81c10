using System.Numerics;
using Brightloom.Engine.Maths;

namespace Brightloom.Engine.Ui.Layout;

/// <summary>Room kept free along the four sides; a single number is the same on all of them.</summary>
public readonly record struct Edges(float Left, float Top, float Right, float Bottom)
{
    public Edges(float sides, float ends)
        : this(sides, ends, sides, ends)
    {
    }

    public Vector2 Size => new(Left + Right, Top + Bottom);

    public static implicit operator Edges(float all) => new(all, all, all, all);

    public Rect Inside(Rect outer) =>
        new(outer.X + Left, outer.Y + Top, Math.Max(0, outer.Width - Left - Right), Math.Max(0, outer.Height - Top - Bottom));
}
