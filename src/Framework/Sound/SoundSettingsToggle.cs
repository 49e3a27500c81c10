using Brightloom.Engine.Scenes;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Engine.Ui;
using Keystave.Injection;

namespace Brightloom.Framework.Sound;

/// <summary>Makes the toggle it is on the player's switch for a group of sounds.</summary>
public abstract class SoundSettingsToggle(SoundGroup group) : Component
{
    [Inject]
    private ISound Sound { get; set; } = null!;

    protected override void OnStart()
    {
        var toggle = (Toggle)Object;
        toggle.IsOn = Sound.IsEnabled(group);
        toggle.Changed += isOn => Sound.ChangeAvailability(group, isOn);
    }
}

/// <inheritdoc/>
public sealed class SoundToggle() : SoundSettingsToggle(SoundGroup.Sounds);

/// <inheritdoc/>
public sealed class MusicToggle() : SoundSettingsToggle(SoundGroup.Music);

/// <summary>Makes the button it is on one switch for sounds and music together.</summary>
/// <param name="enabledState">Shown while anything can be heard.</param>
/// <param name="disabledState">Shown otherwise.</param>
public sealed class SoundSettingsButton(SoundConfig onSound, SoundConfig offSound, Element enabledState, Element disabledState) : Component
{
    private bool soundEnabled;

    [Inject]
    private ISound Sound { get; set; } = null!;

    [Inject]
    private ISoundPlayback Playback { get; set; } = null!;

    protected override void OnStart()
    {
        ((Button)Object).Clicked += Switch;
        soundEnabled = Sound.IsEnabled(SoundGroup.Music) || Sound.IsEnabled(SoundGroup.Sounds);
        Show();
    }

    private void Switch()
    {
        soundEnabled = !soundEnabled;
        Show();

        // Before the volumes change, so that the farewell is still heard.
        Playback.Play(soundEnabled ? onSound : offSound);
        Sound.ChangeAvailability(SoundGroup.Music, soundEnabled);
        Sound.ChangeAvailability(SoundGroup.Sounds, soundEnabled);
    }

    private void Show() => (enabledState.Active, disabledState.Active) = (soundEnabled, !soundEnabled);
}
