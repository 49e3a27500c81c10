namespace Brightloom.Vantra.Look;

/// <summary>The red button on a corner that says there is something new; switch it with <c>Active</c>.</summary>
public sealed class Badge : Element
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
