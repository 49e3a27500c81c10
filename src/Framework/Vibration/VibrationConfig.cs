namespace Brightloom.Framework.Vibration;

/// <summary>A vibration as data: a preset or, with <see cref="HapticTypes.None"/>, a pattern.</summary>
public sealed record VibrationConfig
{
    public bool Enabled { get; init; } = true;

    public HapticTypes HapticType { get; init; }

    public HapticPattern HapticPattern { get; init; }

    /// <summary>From 0 to 1.</summary>
    public float Intensity { get; init; }

    /// <summary>From 0, a rumble, to 1, a knock.</summary>
    public float Sharpness { get; init; }

    /// <summary>Seconds of a continuous one.</summary>
    public float Duration { get; init; }
}

public enum HapticPattern
{
    Continuous,
    Transient,
}

/// <summary>The presets that haptics libraries know, by their numbers.</summary>
public enum HapticTypes
{
    Selection,
    Success,
    Warning,
    Failure,
    LightImpact,
    MediumImpact,
    HeavyImpact,
    RigidImpact,
    SoftImpact,
    None,
}
