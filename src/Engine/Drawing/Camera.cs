using System.Numerics;

namespace Brightloom.Engine.Drawing;

/// <summary>
/// Looks straight down on the world. The world has Y up, the screen Y down: only the camera converts between them.
/// </summary>
public sealed class Camera(Screen screen)
{
    public Vector2 Position { get; set; }

    /// <summary>Half the height of what is seen, in world units.</summary>
    public float Size { get; set; } = 10;

    /// <summary>Width and height of what is seen, in world units.</summary>
    public Vector2 Seen => new(2 * Size * screen.Pixels.X / screen.Pixels.Y, 2 * Size);

    public float PixelsPerUnit => screen.Pixels.Y / (2 * Size);

    /// <summary>From the world to pixels, for whoever moves many points or draws with a matrix.</summary>
    public Matrix3x2 View => Matrix3x2.CreateScale(PixelsPerUnit, -PixelsPerUnit) * Matrix3x2.CreateTranslation(ToScreen(Vector2.Zero));

    public Vector2 ToScreen(Vector2 world)
    {
        Vector2 offset = (world - Position) * PixelsPerUnit;
        return new Vector2((screen.Pixels.X / 2) + offset.X, (screen.Pixels.Y / 2) - offset.Y);
    }

    public Vector2 ToWorld(Vector2 pixel)
    {
        Vector2 offset = (pixel - (screen.Pixels / 2)) / PixelsPerUnit;
        return new Vector2(Position.X + offset.X, Position.Y - offset.Y);
    }
}
