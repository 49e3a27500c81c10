/*
 * Plays haptics through a service registered at launch, as long as the player's stored switch is
 * on. A vibration given as data is resolved in Play(VibrationConfig): a preset goes on to the
 * preset overload, a pattern straight to the service. Until RegisterProvider has run, Service is
 * null and a call to Play does nothing. The toggle component shows the stored switch and writes
 * changes back to it.
 */
using Brightloom.Engine.Resources;
using Brightloom.Engine.Scenes;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Framework.Utils;
using Keystave.Injection;
using Keystave;

namespace Brightloom.Framework.Vibration;

/// <summary>Lets the device vibrate, if the player wants that.</summary>
public interface IVibration
{
    bool Enabled { get; }

    bool PlatformSupported { get; }

    /// <summary>Null until the modules are launched.</summary>
    IVibrationService? Service { get; }

    void RegisterProvider(IVibrationService service);

    void Play(VibrationConfig config);

    /// <param name="pattern">In the notation of the haptics library.</param>
    void Play(string pattern);

    void Play(HapticTypes type, bool rumble);

    /// <summary>The player's switch, which this device remembers.</summary>
    void ChangeAvailability(bool enabled);
}

/// <inheritdoc cref="IVibration"/>
public sealed class Vibration(IFeatureSet features, Preferences preferences) : IVibration
{
    private const float ShortestContinuous = 0.1f;

    private readonly PreferencesStoredValue<bool> isEnabled = new(preferences, "vibration", true);

    public bool Enabled => isEnabled.Value;

    public bool PlatformSupported => true;

    public IVibrationService? Service { get; private set; }

    /// <summary>
    /// The feature is looked up only here, so suspending it later doesn't replace a service that is
    /// already set. If there is no such feature, the pattern doesn't match and the given service is
    /// kept.
    /// </summary>
    public void RegisterProvider(IVibrationService service) =>
        Service = features.GetFeature<VibrationFeature>() is { IsSuspended: true } ? new DisabledVibrationService() : service;

    public void Play(VibrationConfig config)
    {
        if (!config.Enabled)
        {
            return;
        }

        // A preset wins over the pattern. An unset HapticType is Selection, the value 0, so a
        // pattern plays only if None is given explicitly.
        if (config.HapticType != HapticTypes.None)
        {
            Play(config.HapticType, rumble: false);
        }
        else if (Enabled && config.HapticPattern == HapticPattern.Continuous)
        {
            // A duration of zero or less becomes 0.1.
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

[AppFeature]
public sealed class VibrationFeature : AppFeature
{
    public override string Id => "feature.vibration";
}

/// <summary>Makes the toggle it is on the player's switch for vibration.</summary>
public sealed class VibrationToggle : Component
{
    [Inject]
    private IVibration Vibration { get; set; } = null!;

    protected override void OnStart()
    {
        var toggle = (Toggle)Object;
        // Set before subscribing, so that showing the stored value doesn't call
        // ChangeAvailability.
        toggle.IsOn = Vibration.Enabled;
        toggle.Changed += Vibration.ChangeAvailability;
    }
}
