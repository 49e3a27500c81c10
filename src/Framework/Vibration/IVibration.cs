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
