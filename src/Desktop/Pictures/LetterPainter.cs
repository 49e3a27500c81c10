using SkiaSharp;

namespace Brightloom.Desktop.Pictures;

/// <summary>Turns one letter of the font into pixels, plain or widened all around.</summary>
internal sealed class LetterPainter(FontFile font)
{
    private readonly SKTypeface typeface = SKTypeface.FromData(SKData.CreateCopy(font.Data));

    /// <param name="growth">By how many pixels a heavy letter is larger on every side; it moves right by as much.</param>
    /// <param name="outline">By how many pixels the letter is widened in place, with round corners.</param>
    public Raster Draw(int glyph, float pixelSize, float growth, float outline)
    {
        using var sized = new SKFont(typeface, pixelSize) { Hinting = SKFontHinting.None };
        using SKPath? path = sized.GetGlyphPath((ushort)glyph);
        if (path is null || path.IsEmpty)
        {
            return Raster.Blank;
        }

        float widened = growth + outline;
        SKRect bounds = path.Bounds;
        bounds.Offset(growth, 0);
        bounds.Inflate(widened + 1, widened + 1);
        SKRectI box = SKRectI.Ceiling(bounds, outwards: true);
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = SKColors.White,
            Style = widened > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill,
            StrokeWidth = 2 * widened,
            StrokeJoin = SKStrokeJoin.Round,
        };
        Raster raster = Painter.Draw(box.Width, box.Height, canvas =>
        {
            canvas.Translate(growth - box.Left, -box.Top);
            canvas.DrawPath(path, paint);
        });
        return raster with { Left = box.Left, Top = box.Top };
    }
}
