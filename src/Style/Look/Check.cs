/*
 * Draws a box whose tick is active only while the toggle is on. The constructor sets the tick from
 * isOn, and OnSwitched follows later changes.
 */
using Brightloom.Vantra.Audio.Components;

namespace Brightloom.Vantra.Look;

/// <summary>A box with a tick.</summary>
public sealed class Check : Toggle
{
    private readonly Image tick = new("Ui/check", 74);

    public Check(bool isOn = false, Action<bool>? changed = null)
        : base(isOn, changed)
    {
        Width = 96;
        Height = 96;
        Add(new ToggleSound("toggle_on", "toggle_off"));
        Attach(tick).Active = isOn;
    }

    /// <summary>
    /// The box of 76 leaves 10 free on each side of the 96 wide control.
    /// </summary>
    protected override void Paint(Painter painter) => Groove.Paint(painter, new Rect(10, 10, 76, 76), "Ui/block", 0.8f);

    protected override void OnSwitched() => tick.Active = IsOn;
}
