/*
 * Draws a heading on a ribbon picture with stitches along it. The label is the element's only
 * content, and Text passes straight through to it.
 */
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Ui;
using Brightloom.Engine.Ui.Layout;
using Brightloom.Engine.Ui.Painting;
using Brightloom.Engine.Ui.Text;

namespace Brightloom.Vantra.Look;

/// <summary>The name of a window or section on a stitched ribbon.</summary>
public sealed class Header : Element
{
    private readonly Label label;

    public Header(string text)
    {
        Height = 116;
        MinSize = new System.Numerics.Vector2(420, 0);
        // The sides keep the text off the ribbon's ends; the 12 below lift it a little above the
        // middle.
        Padding = new Edges(84, 0, 84, 12);
        Content = [label = new Label(text, TextRoles.Heading)];
    }

    public string Text
    {
        get => label.Text;
        set => label.Text = value;
    }

    protected override void Paint(Painter painter)
    {
        painter.Draw(painter.Pictures.Get("Ui/ribbon"), new Rect(0, 0, Size.X, Size.Y), Color.White);
        // The seam is inset by 58 on both sides, 17 above and 29 below, so at a height of 116 it
        // is 70 high.
        Stitches.Paint(painter, new Rect(58, 17, Size.X - 116, Size.Y - 46), 4, Color.White.Fade(0.35f), isRibbon: true);
    }
}
