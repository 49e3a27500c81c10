namespace Brightloom.Vantra.Look;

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
