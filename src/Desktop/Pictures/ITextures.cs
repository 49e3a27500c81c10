using Brightloom.Engine.Drawing;

namespace Brightloom.Desktop.Pictures;

/// <summary>The graphics card's memory as pictures and glyphs need it. The renderer implements it.</summary>
public interface ITextures
{
    /// <summary>
    /// Besides its own size a page is kept at a half and at a quarter of it, as crowds are drawn smaller than their pictures.
    /// </summary>
    const int SmallerCopies = 2;

    /// <summary>A fully transparent page, sampled smoothly.</summary>
    TexturePage Create(int width, int height);

    /// <summary>Replaces a part of the page.</summary>
    /// <param name="copy">Which of its sizes: 0 for the whole one, 1 for the half. All numbers count its own pixels.</param>
    /// <param name="pixels">Red, green, blue, opacity; premultiplied; row by row without gaps.</param>
    void Update(TexturePage page, int copy, int x, int y, int width, int height, ReadOnlySpan<byte> pixels);

    void Delete(TexturePage page);
}
