namespace Brightloom.Framework.Vibration;

/// <summary>What makes a device vibrate. Mark the class with <see cref="VibrationServiceAttribute"/>.</summary>
public interface IVibrationService
{
    void Initialize();

    bool HapticSupported { get; }

    void Haptic(HapticTypes type, bool rumble);

    void TransientHaptic(float intensity, float sharpness, bool alsoRumble);

    void ContinuousHaptic(float intensity, float sharpness, float duration);

    void AdvancedHapticPattern(string pattern);

    void StopAllHaptics(bool alsoRumble);
}
