using System.Globalization;
using System.Numerics;
using Brightloom.Engine.Drawing;

namespace Brightloom.Desktop.Pictures;

/// <summary>
/// The built-in font. Letters are drawn when they are first shown and stand on the pictures' pages; without an atlas
/// there are only their widths.
/// </summary>
public sealed class SkiaGlyphs : IGlyphs
{
    // The font ends at bold: the heavy weight is bold with its edge moved outwards, which also rounds the corners.
    private const float HeavyGrowth = 0.018f;
    private const float LargestSize = 256;

    private readonly Atlas? atlas;
    private readonly Dictionary<Key, Glyph> glyphs = [];

    // Light letters on a dark ground look thinner than they are, so plain text takes the medium weight.
    private readonly FontFile[] fonts = FontFile.Load("Medium", "Bold");
    private readonly LetterPainter?[] painters = new LetterPainter?[2];

    public SkiaGlyphs(Atlas? atlas = null)
    {
        this.atlas = atlas;
        if (atlas is not null)
        {
            atlas.Cleared += glyphs.Clear;
        }
    }

    public float Ascent => fonts[0].Ascent;

    public float LineHeight => fonts[0].LineHeight;

    public float Advance(int codePoint, FontWeight weight)
    {
        FontFile font = fonts[Font(weight)];
        return font.Advance(font.Glyph(codePoint)) + (2 * Growth(weight));
    }

    public Glyph Get(int codePoint, FontWeight weight, float pixelSize, float outline = 0)
    {
        if (atlas is null || !(pixelSize > 0))
        {
            return default;
        }

        // Close sizes share their pixels, or a text that grows smoothly would fill the pages with its letters. They
        // aren't stretched to the exact size: half a pixel is not seen, but the blur would be.
        float step = pixelSize < 32 ? 0.5f : pixelSize < 128 ? 1 : 4;
        float drawnSize = Math.Clamp(MathF.Round(pixelSize / step) * step, 1, LargestSize);
        float scale = Math.Max(1, pixelSize / LargestSize);
        var key = new Key(codePoint, weight, drawnSize, MathF.Round(outline / scale * 2) / 2);
        if (!glyphs.TryGetValue(key, out Glyph glyph))
        {
            glyph = Draw(key);
            glyphs[key] = glyph;
        }

        return new Glyph(glyph.Picture, glyph.Offset * scale, glyph.PixelSize * scale);
    }

    private static int Font(FontWeight weight) => weight == FontWeight.Regular ? 0 : 1;

    private static float Growth(FontWeight weight) => weight == FontWeight.Heavy ? HeavyGrowth : 0;

    private Glyph Draw(Key key)
    {
        string name = string.Create(CultureInfo.InvariantCulture, $"U+{key.CodePoint:X4} {key.Weight} {key.Size}+{key.Outline}");
        Raster raster = atlas!.Rasters.Get(name, () => Paint(key));
        if (raster.IsBlank)
        {
            return default;
        }

        var size = new Vector2(raster.Width, raster.Height);
        var picture = new Picture(name, size);
        atlas.Place(picture, raster);
        return new Glyph(picture, new Vector2(raster.Left, raster.Top), size);
    }

    private Raster Paint(Key key)
    {
        int font = Font(key.Weight);
        LetterPainter painter = painters[font] ??= new LetterPainter(fonts[font]);
        return painter.Draw(fonts[font].Glyph(key.CodePoint), key.Size, Growth(key.Weight) * key.Size, key.Outline);
    }

    private readonly record struct Key(int CodePoint, FontWeight Weight, float Size, float Outline);
}
