using Brightloom.Engine.Scenes;
using Brightloom.Engine.Ui.Controls;
using Keystave.Injection;

namespace Brightloom.Framework.Vibration;

/// <summary>Makes the toggle it is on the player's switch for vibration.</summary>
public sealed class VibrationToggle : Component
{
    [Inject]
    private IVibration Vibration { get; set; } = null!;

    protected override void OnStart()
    {
        var toggle = (Toggle)Object;
        toggle.IsOn = Vibration.Enabled;
        toggle.Changed += Vibration.ChangeAvailability;
    }
}
