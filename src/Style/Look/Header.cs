/*
 * Shows one line of text on a stretched picture with a row of stitches above and below; the label
 * holds the text, so nothing is stored twice.
 */
namespace Brightloom.Vantra.Look;

/// <summary>The name of a window or section on a stitched ribbon.</summary>
public sealed class Header : Element
{
    private readonly Label label;

    public Header(string text)
    {
        Height = Style.Header.Height;
        MinSize = new System.Numerics.Vector2(Style.Header.LeastWidth, 0);
        Padding = Style.Header.Padding;
        Content = [label = new Label(text, Style.Header.Text)];
    }

    public string Text
    {
        get => label.Text;
        set => label.Text = value;
    }

    protected override void Paint(Painter painter)
    {
        painter.Draw(painter.Pictures.Get(Style.Header.Picture), new Rect(0, 0, Size.X, Size.Y), Color.White);
        // Leaves 58 free on either side, 17 above and 29 below (17 + 29 = 46).
        Stitches.Paint(painter, new Rect(58, 17, Size.X - 116, Size.Y - 46), 4, Style.Header.Seam, isRibbon: true);
    }
}
