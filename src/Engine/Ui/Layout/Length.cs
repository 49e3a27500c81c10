namespace Brightloom.Engine.Ui.Layout;

/// <summary>
/// How wide or high an element wants to be: a plain number of design units, <see cref="Fit"/> for as much as its content
/// needs, or <see cref="Fill"/> for all that is left.
/// </summary>
public readonly record struct Length
{
    /// <summary>As much as the content needs.</summary>
    public static readonly Length Fit;

    /// <summary>All that is left; several share it evenly.</summary>
    public static readonly Length Fill = Share(1);

    private Length(float units, float weight)
    {
        Units = units;
        Weight = weight;
    }

    /// <summary>The number, if <see cref="IsFixed"/>.</summary>
    public float Units { get; }

    /// <summary>More than 0 for a share of what is left, 0 for "fit", less for a number.</summary>
    public float Weight { get; }

    public bool IsFixed => Weight < 0;

    public bool IsFill => Weight > 0;

    public bool IsFit => Weight == 0;

    /// <summary>A part of what is left: one with 2 gets twice as much as one with 1.</summary>
    public static Length Share(float weight) => weight > 0 && float.IsFinite(weight)
        ? new Length(0, weight)
        : throw new ArgumentOutOfRangeException(nameof(weight), weight, "A share of the room is more than 0.");

    public static implicit operator Length(float units) => units >= 0 && float.IsFinite(units)
        ? new Length(units, -1)
        : throw new ArgumentOutOfRangeException(nameof(units), units, "A length is a finite number of 0 or more.");

    public override string ToString() => IsFit ? "fit" : IsFill ? $"fill x {Weight}" : $"{Units}";
}
