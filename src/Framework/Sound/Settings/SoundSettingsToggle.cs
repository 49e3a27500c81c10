using Brightloom.Engine.Scenes;
using Brightloom.Engine.Ui.Controls;
using Keystave.Injection;

namespace Brightloom.Framework.Sound.Settings;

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
