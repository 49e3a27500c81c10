using Brightloom.Engine.Drawing;

namespace Brightloom.Desktop.Pictures;

/// <summary>The graphics card's memory as pictures and glyphs need it. The renderer implements it.</summary>
public interface ITextures
{
    /// <summary>A fully transparent page, sampled smoothly and with mip maps, as crowds are drawn smaller than their pictures.</summary>
    TexturePage Create(int width, int height);

    /// <summary>
    /// Replaces a part of the page. Many parts may change before the next drawing, so mip maps are best renewed once then.
    /// </summary>
    /// <param name="pixels">Red, green, blue, opacity; premultiplied; row by row without gaps.</param>
    void Update(TexturePage page, int x, int y, int width, int height, ReadOnlySpan<byte> pixels);

    void Delete(TexturePage page);
}
