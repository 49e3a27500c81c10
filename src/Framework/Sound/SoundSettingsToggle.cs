using Brightloom.Engine.Frame;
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
public sealed class SoundSettingsButton(SoundConfig onSound, SoundConfig offSound, Element enabledState, Element disabledState) : Component, IUpdated
{
    [Inject]
    private ISound Sound { get; set; } = null!;

    [Inject]
    private ISoundPlayback Playback { get; set; } = null!;

    private bool SoundEnabled => Sound.IsEnabled(SoundGroup.Music) || Sound.IsEnabled(SoundGroup.Sounds);

    /// <summary>The two may also be switched elsewhere, one by one.</summary>
    public void Update(FrameClock clock) => Show();

    protected override void OnStart()
    {
        ((Button)Object).Clicked += Switch;
        Show();
    }

    private void Switch()
    {
        bool enabled = !SoundEnabled;

        // Before the volumes change, so that the farewell is still heard.
        Playback.Play(enabled ? onSound : offSound);
        Sound.ChangeAvailability(SoundGroup.Music, enabled);
        Sound.ChangeAvailability(SoundGroup.Sounds, enabled);
        Show();
    }

    private void Show() => (enabledState.Active, disabledState.Active) = (SoundEnabled, !SoundEnabled);
}
