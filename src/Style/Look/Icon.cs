namespace Brightloom.Vantra.Style.Look;

/// <summary>A small picture beside words. Plain interface icons ("Icons/Home") get the dark edge that drawn ones bring along.</summary>
public sealed class Icon(string picture, float size = 56) : Image(picture, size)
{
    private const float Edge = 3.5f;

    private static readonly Vector2[] Around =
    [
        new(-1, -0.4f), new(1, -0.4f), new(-0.6f, -1), new(0.6f, -1), new(-1, 0.8f), new(1, 0.8f), new(-0.6f, 1.7f), new(0.6f, 1.7f),
    ];

    protected override void Paint(Painter painter)
    {
        if (Picture?.StartsWith("Icons/", StringComparison.Ordinal) == true)
        {
            Picture picture = painter.Pictures.Get(Picture);
            foreach (Vector2 way in Around)
            {
                painter.Draw(picture, new Rect(way.X * Edge, way.Y * Edge, Size.X, Size.Y), Palette.Outline.Fade(Tint.A / 255f));
            }
        }

        base.Paint(painter);
    }
}

/// <summary>Sticks out over the edge of a button, also over the frame that the keyboard puts around it.</summary>
public abstract class EdgeMark : Element;

/// <summary>The red button on a corner that says there is something new; switch it with <c>Active</c>.</summary>
public sealed class Badge : EdgeMark
{
    private readonly Label label;

    public Badge(string text = "!")
    {
        Anchor = At.TopRight;
        Offset = new Vector2(14, -14);
        Height = 56;
        MinSize = new Vector2(56);
        Padding = new Edges(14, 0, 14, 2);
        BlocksInput = false;
        Content = [label = new Label(text, TextRoles.SmallValue with { Outline = 0, Drop = 0 })];
    }

    public string Text
    {
        get => label.Text;
        set => label.Text = value;
    }

    protected override void Paint(Painter painter) =>
        painter.Draw(painter.Pictures.Get("Ui/badge"), new Rect(0, 0, Size.X, Size.Y), Engine.Drawing.Color.White, 0.6f);
}
