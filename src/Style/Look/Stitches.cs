namespace Brightloom.Vantra.Look;

/// <summary>The dashed seam inside the edge of everything made of felt.</summary>
internal static class Stitches
{
    private const float Long = 20;
    private const float Wide = 4.5f;
    private const float Gap = 15;

    /// <summary>Along the straight sides, evenly spaced from corner to corner; a ribbon has them above and below only.</summary>
    public static void Paint(Painter painter, Rect seam, float corner, Color color, bool isRibbon = false)
    {
        Picture stitch = painter.Pictures.Get("Ui/stitch");
        int across = Count(seam.Width - (2 * corner));
        float gap = (seam.Width - (2 * corner) - (across * Long)) / Math.Max(1, across - 1);
        for (int i = 0; i < across; i++)
        {
            float x = seam.X + corner + (i * (Long + gap));
            painter.Draw(stitch, new Rect(x, seam.Y - (Wide / 2), Long, Wide), color);
            painter.Draw(stitch, new Rect(x, seam.Bottom - (Wide / 2), Long, Wide), color);
        }

        int down = isRibbon ? 0 : Count(seam.Height - (2 * corner));
        gap = (seam.Height - (2 * corner) - (down * Long)) / Math.Max(1, down - 1);
        for (int i = 0; i < down; i++)
        {
            float y = seam.Y + corner + (i * (Long + gap));
            painter.Draw(stitch, new Rect(seam.X - (Wide / 2), y, Wide, Long), color);
            painter.Draw(stitch, new Rect(seam.Right - (Wide / 2), y, Wide, Long), color);
        }
    }

    private static int Count(float length) => Math.Max(0, (int)((length + Gap) / (Long + Gap)));
}
