using Brightloom.Engine.Drawing;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Scenes;

namespace Brightloom.Vantra.Battle.Show.Arena;

/// <summary>Can hide all of the arena but what is near the hero.</summary>
public sealed class VisionObscurer(Camera camera, Lantern lantern, GameLoop loop) : Component, IPainted
{
    /// <summary>The share of its picture that is clear.</summary>
    private const float ClearShare = 0.5f;
    private const float SecondsToClose = 1.5f;
    private static readonly Color Night = Color.Hex("#070512");

    private readonly Darkness eclipse = new(loop, "Effects/eclipse");
    private float radius;
    private double since;

    // Above all that happens in the arena.
    public int Layer => 1;

    /// <param name="radius">How far the player sees, in units of the arena.</param>
    public void Obscure(float radius)
    {
        this.radius = radius;
        since = loop.Clock.Now;
    }

    public void Paint(DrawList list)
    {
        if (radius <= 0)
        {
            return;
        }

        // It closes in on him from out of sight.
        float open = 1 - Math.Clamp((float)(loop.Clock.Now - since) / SecondsToClose, 0, 1);
        float width = 2 * radius / ClearShare * (1 + (4 * open * open));
        eclipse.Paint(list, camera.ToScreen(lantern.Place), width * camera.PixelsPerUnit, Night);
    }
}
