using System.Xml.Linq;
using SkiaSharp;
using Svg.Skia;

namespace Brightloom.Desktop.Pictures;

/// <summary>
/// Turns shapes into pixels. Only this type and <see cref="LetterPainter"/> load the drawing library, which takes longer
/// than a whole start that finds everything in the cache.
/// </summary>
internal static class Painter
{
    public static Raster Draw(XDocument svg, int width, int height)
    {
        using var drawing = new SKSvg();
        SKPicture picture = drawing.FromSvg(svg.ToString(SaveOptions.DisableFormatting))
            ?? throw new InvalidDataException("the file shows no picture");
        Raster raster = Draw(width, height, canvas =>
        {
            SKRect box = picture.CullRect;
            canvas.Scale(width / box.Width, height / box.Height);
            canvas.Translate(-box.Left, -box.Top);
            canvas.DrawPicture(picture);
        });

        // The library leaves out what it doesn't understand, such as a mistyped path.
        return raster.Pixels.AsSpan().ContainsAnyExcept((byte)0) ? raster : throw new InvalidDataException("nothing is drawn by its shapes");
    }

    public static Raster Draw(int width, int height, Action<SKCanvas> draw)
    {
        using var bitmap = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        bitmap.Erase(SKColors.Transparent);
        using var canvas = new SKCanvas(bitmap);
        draw(canvas);
        return new Raster(width, height, bitmap.GetPixelSpan().ToArray());
    }
}
