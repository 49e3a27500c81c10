using Brightloom.Engine.Drawing;
using Brightloom.Engine.Ui;
using Brightloom.Engine.Ui.Layout;

namespace Brightloom.Vantra.Battle.Show.Feedback;

/// <summary>A soft shade along the upper edge, so that clock, counters and the boss's name can be read above any crowd.</summary>
public sealed class TopShade : Image
{
    /// <summary>In units of the page.</summary>
    private const float Depth = 400;

    /// <summary>Where the lowest of these texts ends, and where all of the shade does nearly.</summary>
    private const float TextsEnd = 250, ClearFrom = 340;

    public TopShade()
        : base("Effects/shade")
    {
        Width = Length.Fill;
        Height = Depth;
        Anchor = At.Top;
        Stretches = true;
        BlocksInput = false;
        Tint = Color.Hex("#0D0A24").Fade(0.72f);
    }

    /// <summary>How much is left, from 0 to 1, of what would make the texts unreadable there.</summary>
    /// <param name="y">From the upper edge, in units of the page.</param>
    public static float Clearness(float y) => Math.Clamp((y - TextsEnd) / (ClearFrom - TextsEnd), 0, 1);
}
