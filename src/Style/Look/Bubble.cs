/*
 * Draws a bubble with a title and a text, and a tip that points to the place in Tip. Both
 * properties pass through Show, which hides a label without words. Paint draws the body first,
 * then the tip over its edge in the same colour.
 */
using Brightloom.Framework.UI.Widgets;

namespace Brightloom.Vantra.Style.Look;

/// <summary>Explains what the player tapped: a name and a sentence, or content of its own.</summary>
public class Bubble : InfoBubble
{
    private readonly Label title;
    private readonly Label text;

    public Bubble(string title = "", string text = "")
    {
        Padding = Theme.Bubble.Padding;
        MaxSize = new Vector2(Theme.Bubble.MostWidth, float.MaxValue);
        // Both labels start empty and get their words through the properties below, so that Show
        // also decides whether they are active.
        Content =
        [
            this.title = new Label("", TextRoles.Value),
            this.text = new Label("", TextRoles.Body with { Color = Palette.Text }) { Wraps = true },
        ];
        (Title, Text) = (title, text);
    }

    public string Title
    {
        get => title.Text;
        set => Show(title, value);
    }

    public string Text
    {
        get => text.Text;
        set => Show(text, value);
    }

    protected override void Paint(Painter painter)
    {
        painter.Draw(painter.Pictures.Get(Theme.Bubble.Picture), new Rect(0, 0, Size.X, Size.Y), Theme.Bubble.Color);

        // Its root covers the edge of the panel, from which it grows.
        const float Root = 16;
        Picture tip = painter.Pictures.Get(Theme.Bubble.Tip);
        // The tip's middle stays between the side paddings. With a left padding of 40 and a tip 48
        // wide, a Tip.X of 10 becomes 40 and x is 16. The inner Max keeps the upper bound from
        // falling under the lower, for which Math.Clamp would throw.
        float x = Math.Clamp(Tip.X, Padding.Left, Math.Max(Padding.Left, Size.X - Padding.Right)) - (tip.Size.X / 2);
        painter.Draw(
            tip,
            Tip.IsBelow ? new Rect(x, Size.Y - Root, tip.Size.X, tip.Size.Y) : new Rect(x, Root, tip.Size.X, -tip.Size.Y),
            Theme.Bubble.Color);
    }

    private static void Show(Label label, string text)
    {
        label.Text = text;
        label.Active = text.Length > 0;
    }
}
