namespace Brightloom.Vantra.Look;

/// <summary>A stitched patch of felt that holds what belongs together, from top to bottom.</summary>
public class Panel : Column
{
    public Panel(float spacing = Style.Panel.Spacing)
        : base(spacing)
    {
        Padding = Style.Panel.Padding;
        Solid = true;
    }

    /// <summary>Null for the usual violet.</summary>
    public Color? Tint { get; set => Set(ref field, value, Change.Look); }

    protected override void Paint(Painter painter)
    {
        var whole = new Rect(0, 0, Size.X, Size.Y);
        painter.Draw(painter.Pictures.Get(Tint is null ? Style.Panel.Picture : Style.Panel.TintedPicture), whole, Tint ?? Color.White);
        Stitches.Paint(painter, new Rect(26, 26, Size.X - 52, Size.Y - 58), 16, Tint is null ? Style.Panel.Seam : Style.Panel.TintedSeam);
    }
}
