namespace Brightloom.Framework.Vibration;

/// <summary>For devices that can't vibrate, as those that the game runs on now, and for the suspended feature.</summary>
[VibrationService]
public sealed class DisabledVibrationService : IVibrationService
{
    public bool HapticSupported => false;

    public void Initialize()
    {
    }

    public void Haptic(HapticTypes type, bool rumble)
    {
    }

    public void TransientHaptic(float intensity, float sharpness, bool alsoRumble)
    {
    }

    public void ContinuousHaptic(float intensity, float sharpness, float duration)
    {
    }

    public void AdvancedHapticPattern(string pattern)
    {
    }

    public void StopAllHaptics(bool alsoRumble)
    {
    }
}
