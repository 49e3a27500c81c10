using Brightloom.Framework.Vibration;
using Keystave.Configuration;

namespace Brightloom.Vantra.Battle.Show.Feedback;

[Config("hit_vibrations", typeof(HitVibrationConfig))]
public interface IHitVibrationConfig
{
    HapticTypes Type { get; }

    /// <summary>Seconds in which further wounds of the hero stay unsaid, by the hand as by the eye.</summary>
    float Cooldown { get; }
}
