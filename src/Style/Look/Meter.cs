namespace Brightloom.Vantra.Style.Look;

/// <summary>A progress bar: a bright thread in a dark groove, with words on it if wanted.</summary>
public sealed class Meter : ProgressBar
{
    public Meter(Color color, string text = "")
    {
        Color = color;
        Width = Length.Fill;
        Height = 52;
        Padding = new Edges(24, 0, 24, 0); // A long text leaves the round ends free.
        Attach(Label = new Label(text, TextRoles.SmallValue));
    }

    public Color Color { get; set => Set(ref field, value, Change.Look); }

    public Label Label { get; }

    protected override void Paint(Painter painter)
    {
        const float Edge = 7;
        Groove.Paint(painter, new Rect(0, 0, Size.X, Size.Y));

        // Never shorter than its round ends, and gone at nothing.
        float height = Size.Y - (2 * Edge);
        float length = Share <= 0 ? 0 : Math.Max(height, (Size.X - (2 * Edge)) * Share);
        if (length > 0)
        {
            Picture bar = painter.Pictures.Get("Ui/pill");
            painter.Draw(bar, new Rect(Edge, Edge, length, height), Color.Mix(Color, Palette.Outline, 0.3f));
            painter.Draw(bar, new Rect(Edge, Edge, length, height - 5), Color);
            painter.Draw(bar, new Rect(Edge + 12, Edge + 6, Math.Max(0, length - 24), 6), Engine.Drawing.Color.White.Fade(0.45f));
        }
    }
}
