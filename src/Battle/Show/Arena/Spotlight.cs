using Brightloom.Engine.Drawing;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Scenes;

namespace Brightloom.Vantra.Battle.Show.Arena;

/// <summary>Dims the ground all around one place, for a moment that nobody may miss. Whoever stands on it stays bright.</summary>
public sealed class Spotlight(Camera camera, GameLoop loop) : Component, IPainted
{
    /// <summary>Width of what stays as bright as it was, in world units, and the share of the picture that it fills.</summary>
    private const float ClearWidth = 6.5f;
    private const float ClearShare = 0.44f;

    private static readonly Color Dusk = Color.Hex("#0D0A24").Fade(0.6f);

    private readonly Darkness darkness = new(loop, "Effects/eclipse");

    public Vector2 Place { get; set; }

    /// <summary>How dark it is around the place, from 0 to 1.</summary>
    public float Strength { get; set; }

    // Above the light of the night, and below everything that stands.
    public int Layer => -1;

    public void Paint(DrawList list)
    {
        if (Strength > 0)
        {
            darkness.Paint(list, camera.ToScreen(Place), ClearWidth / ClearShare * camera.PixelsPerUnit, Dusk.Fade(Strength));
        }
    }
}
