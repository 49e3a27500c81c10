namespace Brightloom.Vantra.Style.Look;

/// <summary>The quilted night behind a whole page, lighter where the lantern hangs.</summary>
public sealed class Backdrop : Element
{
    private const float Patch = 216;

    public Backdrop()
    {
        Width = Length.Fill;
        Height = Length.Fill;
        Solid = true;
    }

    protected override void Paint(Painter painter)
    {
        painter.Fill(new Rect(0, 0, Size.X, Size.Y), Palette.Dusk);
        float glow = Size.X * 1.7f;
        painter.Draw(painter.Pictures.Get("Effects/glow"), new Rect((Size.X - glow) / 2, -glow * 0.42f, glow, glow), Color.Hex("#6A55D0").Fade(0.55f));
        Picture quilt = painter.Pictures.Get("Ui/quilt");
        for (float y = 0; y < Size.Y; y += Patch)
        {
            for (float x = ((Size.X % Patch) - Patch) / 2; x < Size.X; x += Patch)
            {
                painter.Draw(quilt, new Rect(x, y, Patch, Patch), Color.White.Fade(0.5f));
            }
        }
    }
}

/// <summary>First in a window that fills the page: it hides more of what is behind than windows do.</summary>
public sealed class Veil : Image
{
    public Veil()
        : base("Ui/solid")
    {
        Width = Length.Fill;
        Height = Length.Fill;
        Margin = -200;
        Stretches = true;
        Tint = Palette.Night.Fade(0.9f);
    }
}
