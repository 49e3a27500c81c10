using Brightloom.Engine.Scenes;
using Brightloom.Engine.Ui;
using Brightloom.Engine.Ui.Controls;
using Keystave.Injection;

namespace Brightloom.Framework.Sound.Settings;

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
