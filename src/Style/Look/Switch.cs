/*
 * A toggle whose knob position also drives its colour: OnSwitched moves the knob, and Paint reads
 * how far it has come.
 */
using Brightloom.Vantra.Audio.Components;

namespace Brightloom.Vantra.Look;

/// <summary>On or off, as in the settings: a button that slides along its thread.</summary>
public sealed class Switch : Toggle
{
    private const float Knob = 84;
    private readonly Element knob;

    public Switch(bool isOn = false, Action<bool>? changed = null)
        : base(isOn, changed)
    {
        Width = 168;
        Height = 96;
        Add(new ToggleSound("toggle_on", "toggle_off"));
        // Width must be set before this, as PlaceOf reads it: on is 168 - 84 = 84, off is 0.
        Attach(knob = new Image("Ui/knob", Knob) { Anchor = At.Left, Offset = PlaceOf(isOn) });
    }

    protected override void Paint(Painter painter)
    {
        var groove = new Rect(0, 14, Size.X, Size.Y - 28);
        Groove.Paint(painter, groove);
        // Runs from 0 to 1 with the knob, so the colour fades in as it slides; an offset of 42
        // gives half.
        float share = knob.Offset.X / (Size.X - Knob);
        Color color = IsUsable ? Palette.Good : Palette.Disabled;
        painter.Draw(painter.Pictures.Get("Ui/pill"), groove.Shrink(7), color.Fade(share));
    }

    protected override void OnSwitched()
    {
        // Outside a scene the knob jumps to its place instead of sliding.
        if (Scene is null)
        {
            knob.Offset = PlaceOf(IsOn);
        }
        else
        {
            knob.MoveTo(PlaceOf(IsOn)).For(0.16f).Unscaled();
        }
    }

    private Vector2 PlaceOf(bool isOn) => new(isOn ? Width.Units - Knob : 0, 0);
}
