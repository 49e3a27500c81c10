using Brightloom.Engine.Resources;
using Brightloom.Framework.Utils;
using Keystave;

namespace Brightloom.Framework.Vibration;

/// <inheritdoc cref="IVibration"/>
public sealed class Vibration(IFeatureSet features, Preferences preferences) : IVibration
{
    private const float ShortestContinuous = 0.1f;

    private readonly PreferencesStoredValue<bool> isEnabled = new(preferences, "vibration", true);

    public bool Enabled => isEnabled.Value;

    public bool PlatformSupported => true;

    public IVibrationService? Service { get; private set; }

    public void RegisterProvider(IVibrationService service) =>
        Service = features.GetFeature<VibrationFeature>() is { IsSuspended: true } ? new DisabledVibrationService() : service;

    public void Play(VibrationConfig config)
    {
        if (!config.Enabled)
        {
            return;
        }

        if (config.HapticType != HapticTypes.None)
        {
            Play(config.HapticType, rumble: false);
        }
        else if (Enabled && config.HapticPattern == HapticPattern.Continuous)
        {
            Service?.ContinuousHaptic(config.Intensity, config.Sharpness, config.Duration > 0 ? config.Duration : ShortestContinuous);
        }
        else if (Enabled)
        {
            Service?.TransientHaptic(config.Intensity, config.Sharpness, alsoRumble: false);
        }
    }

    public void Play(string pattern)
    {
        if (Enabled)
        {
            Service?.AdvancedHapticPattern(pattern);
        }
    }

    public void Play(HapticTypes type, bool rumble)
    {
        if (Enabled)
        {
            Service?.Haptic(type, rumble);
        }
    }

    public void ChangeAvailability(bool enabled) => isEnabled.Value = enabled;
}
