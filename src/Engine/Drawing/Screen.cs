using System.Numerics;

namespace Brightloom.Engine.Drawing;

/// <summary>The drawn area of the window.</summary>
public sealed class Screen
{
    /// <summary>The upright page that every interface is designed on.</summary>
    public static readonly Vector2 Design = new(1080, 1920);

    /// <summary>Width and height in pixels.</summary>
    public Vector2 Pixels { get; private set; } = Design;

    /// <summary>Pixels for one design unit, so that the whole design page fits into the window.</summary>
    public float Density => Math.Min(Pixels.X / Design.X, Pixels.Y / Design.Y);

    /// <summary>Width and height in design units: 1080 x 1920 or more in one direction.</summary>
    public Vector2 Units => Pixels / Density;

    /// <summary>Pictures shown in a second at most; null for as many as the display can show.</summary>
    public int? FrameLimit { get; set; }

    public void Resize(Vector2 pixels)
    {
        if (pixels is { X: >= 1, Y: >= 1 })
        {
            Pixels = pixels;
        }
    }
}
