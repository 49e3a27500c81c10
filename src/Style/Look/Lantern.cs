namespace Brightloom.Vantra.Look;

/// <summary>Hangs from its upper edge and lights what is around it.</summary>
public sealed class Lantern : Element
{
    public Lantern(float size)
    {
        Width = size;
        Height = size;
        Pivot = At.Top;
        BlocksInput = false;
    }

    protected override void Paint(Painter painter)
    {
        float glow = Size.X * 3;
        var light = new Rect((Size.X - glow) / 2, (Size.Y * 0.6f) - (glow / 2), glow, glow);
        painter.Draw(painter.Pictures.Get("Effects/glow"), light, Palette.LanternLight.Fade(0.5f));
        painter.Draw(painter.Pictures.Get("Ui/lantern"), new Rect(0, 0, Size.X, Size.Y), Color.White);
    }
}
