/*
 * Paints a sunken shape as nested layers of one picture: outline, then a darker inside, then a
 * lighter one that starts lower.
 */
namespace Brightloom.Vantra.Look;

/// <summary>The dark sunken ground of bars, fields and switches.</summary>
internal static class Groove
{
    public static void Paint(Painter painter, Rect whole, string shape = "Ui/pill", float corner = 1)
    {
        Picture picture = painter.Pictures.Get(shape);
        painter.Draw(picture, whole, Palette.Outline, corner);
        Rect inside = whole.Shrink(5);
        painter.Draw(picture, inside, Palette.Night, corner);
        // Moved down 5 and 5 shorter, so the bottom stays put and a dark strip shows only along
        // the top.
        painter.Draw(picture, inside with { Y = inside.Y + 5, Height = inside.Height - 5 }, Palette.Dusk, corner);
    }
}
