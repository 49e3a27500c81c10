/*
 * Checks that vibrations asked of IVibration reach the registered provider in the right form, and
 * stop once the player switches them off. The test class is itself the provider: its interface
 * methods write each call as text into the list of what was felt. PlayAll sends the same six
 * requests before and after the switch, so the two lists can be compared.
 */
using Brightloom.Framework.Vibration;

namespace Brightloom.Framework.Tests.Vibration;

public class VibrationTests : IVibrationService
{
    private TestGame Game => field ??= new();
    private readonly List<string> felt = [];

    bool IVibrationService.HapticSupported => true;

    [Fact]
    public void Presets_and_patterns_are_felt_until_the_player_switches_them_off()
    {
        var vibration = Game.Resolve<IVibration>();
        // Until a provider is registered, a disabled service takes its place.
        Assert.IsType<DisabledVibrationService>(vibration.Service);
        vibration.RegisterProvider(this);
        PlayAll();
        // Six requests, five entries: the config with Enabled set to false leaves none. HapticType
        // None goes by the pattern instead, which is continuous unless set otherwise; the 0.1 is
        // the config's own default duration.
        Assert.Equal(["HeavyImpact", "Success", "continuous 0.5 0.2 0.1", "transient 0.5 0.2", "pattern"], felt);

        felt.Clear();
        vibration.ChangeAvailability(false);
        PlayAll();
        Assert.Empty(felt);
        // The choice is stored in the preferences as well.
        Assert.Equal("False", Game.Loop.Preferences.GetText("local:vibration"));

        void PlayAll()
        {
            vibration.Play(HapticTypes.HeavyImpact, rumble: false);
            vibration.Play(new VibrationConfig { HapticType = HapticTypes.Success });
            vibration.Play(new VibrationConfig { HapticType = HapticTypes.Success, Enabled = false });
            vibration.Play(new VibrationConfig { HapticType = HapticTypes.None, Intensity = 0.5f, Sharpness = 0.2f });
            vibration.Play(new VibrationConfig
            {
                HapticType = HapticTypes.None,
                HapticPattern = HapticPattern.Transient,
                Intensity = 0.5f,
                Sharpness = 0.2f,
            });
            vibration.Play("pattern");
        }
    }

    void IVibrationService.Initialize()
    {
    }

    void IVibrationService.Haptic(HapticTypes type, bool rumble) => felt.Add(type.ToString());

    void IVibrationService.TransientHaptic(float intensity, float sharpness, bool alsoRumble) => felt.Add($"transient {intensity} {sharpness}");

    void IVibrationService.ContinuousHaptic(float intensity, float sharpness, float duration) =>
        felt.Add($"continuous {intensity} {sharpness} {duration}");

    void IVibrationService.AdvancedHapticPattern(string pattern) => felt.Add(pattern);

    void IVibrationService.StopAllHaptics(bool alsoRumble)
    {
    }
}
