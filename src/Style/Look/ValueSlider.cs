/*
 * Draws the groove, the gold filling and the knob from the Share of the base Slider.
 */
namespace Brightloom.Vantra.Look;

/// <summary>A slider with a button on a thread.</summary>
public sealed class ValueSlider : Slider
{
    private const float Knob = 84;

    public ValueSlider(Action<float>? changed = null)
        : base(changed)
    {
        Width = Length.Fill;
        Height = 96;
        Inset = Knob / 2;
    }

    protected override void Paint(Painter painter)
    {
        var groove = new Rect(0, (Size.Y - 40) / 2, Size.X, 40);
        // Inset is half a knob, so the knob never leaves the slider: at 500 wide the middle goes
        // from 42 at Share 0 to 458 at Share 1.
        float middle = Inset + ((Size.X - (2 * Inset)) * Share);
        Groove.Paint(painter, groove);
        painter.Draw(painter.Pictures.Get("Ui/pill"), new Rect(7, groove.Y + 7, middle, 26), Palette.Gold);
        painter.Draw(painter.Pictures.Get("Ui/knob"), new Rect(middle - (Knob / 2), (Size.Y - Knob) / 2, Knob, Knob), Color.White);
    }
}
