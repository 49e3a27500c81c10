namespace Brightloom.Framework.Vibration;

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
