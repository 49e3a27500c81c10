using Brightloom.Engine.Drawing;

namespace Brightloom.Engine.Motion;

/// <summary>
/// How a burst of <see cref="Particles"/> looks. Lengths are in the units of the page or world it is painted on, times in
/// seconds, angles in degrees; each particle draws its own values from the ranges.
/// </summary>
public sealed record BurstStyle
{
    public required Picture[] Pictures { get; init; }

    /// <summary>Every particle keeps one of them.</summary>
    public Color[] Tints { get; init; } = [Color.White];

    public int Count { get; init; } = 12;

    /// <summary>How far from the middle they begin.</summary>
    public Spread Distance { get; init; }

    public Spread Speed { get; init; } = new(200, 500);

    /// <summary>Where they fly to: 0 is along X, 90 along Y.</summary>
    public Spread Direction { get; init; } = new(0, 360);

    /// <summary>The share of its speed that a particle loses in a second, for a puff that stops at once 0.99 or more.</summary>
    public float Drag { get; init; } = 0.9f;

    /// <summary>Speed gained along Y in a second.</summary>
    public float Gravity { get; init; }

    public Spread Life { get; init; } = new(0.4f, 0.7f);

    /// <summary>They appear one after the other within this time.</summary>
    public float Over { get; init; }

    /// <summary>Width at full size; the height follows the picture.</summary>
    public Spread Size { get; init; } = new(24, 48);

    /// <summary>Share of the full size and of the opacity over the particle's life.</summary>
    public Curve Growth { get; init; } = PopAndShrink;

    public Curve Opacity { get; init; } = FadeLate;

    public Spread Turn { get; init; } = new(0, 360);

    /// <summary>Degrees turned in a second.</summary>
    public Spread Spin { get; init; }

    /// <summary>Each keeps its nose in the direction it flies.</summary>
    public bool Follows { get; init; }

    private static Curve PopAndShrink { get; } = Curve.Through((0, 0.3f), (0.2f, 1), (1, 0.2f));

    private static Curve FadeLate { get; } = Curve.Through((0, 1), (0.6f, 1), (1, 0));
}
