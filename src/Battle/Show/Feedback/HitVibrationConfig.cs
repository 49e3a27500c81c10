/*
 * Holds the vibration and cooldown for the hero's wounds, with defaults for both.
 */
using Brightloom.Framework.Vibration;
using Keystave.Configuration;

namespace Brightloom.Vantra.Battle.Show.Feedback;

public sealed class HitVibrationConfig : ConfigFile, IHitVibrationConfig
{
    public HapticTypes Type { get; set; } = HapticTypes.MediumImpact;

    public float Cooldown { get; set; } = 0.6f;
}
