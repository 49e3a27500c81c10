/*
 * Stands in for the graphics card: pages are byte arrays with four bytes per pixel, one array for
 * the full size and one for each smaller copy. The atlas writes through Update, and tests read
 * back through Pixel.
 */
using Brightloom.Desktop.Pictures;
using Brightloom.Engine.Drawing;

namespace Brightloom.Desktop.Tests.Pictures;

/// <summary>Texture pages in plain memory.</summary>
internal sealed class FakeTextures : ITextures
{
    public List<Page> Pages { get; } = [];

    public TexturePage Create(int width, int height)
    {
        var page = new Page(width, height);
        Pages.Add(page);
        return page;
    }

    public void Update(TexturePage page, int copy, int x, int y, int width, int height, ReadOnlySpan<byte> pixels)
    {
        for (int row = 0; row < height; row++)
        {
            // Source rows are packed without gaps, while the target row is as wide as the copy. On
            // a page 256 wide, copy 1 has rows of 128, so x = 3, y = 2 starts at byte (2 * 128 +
            // 3) * 4 = 1036.
            pixels.Slice(row * width * 4, width * 4).CopyTo(((Page)page).Copies[copy].AsSpan((((y + row) * (page.Width >> copy)) + x) * 4));
        }
    }

    /// <summary>
    /// Deleted pages leave the list, so its count is the number of pages in use.
    /// </summary>
    public void Delete(TexturePage page) => Pages.Remove((Page)page);

    /// <summary>What is drawn at a place of the picture, both from 0 to 1.</summary>
    public static Color Pixel(Picture picture, float x, float y, int copy = 0)
    {
        var page = (Page)picture.Page!;
        // Uv is a share of the page, so the same place works in each copy: 0.3125 of 256 is pixel
        // 80, and pixel 40 in copy 1.
        int pixelX = (int)((picture.Uv.X + (picture.Uv.Width * x)) * (page.Width >> copy));
        int pixelY = (int)((picture.Uv.Y + (picture.Uv.Height * y)) * (page.Height >> copy));
        ReadOnlySpan<byte> pixel = page.Copies[copy].AsSpan(((pixelY * (page.Width >> copy)) + pixelX) * 4, 4);
        return new Color(pixel[0], pixel[1], pixel[2], pixel[3]);
    }

    internal sealed class Page(int width, int height) : TexturePage(width, height)
    {
        public byte[][] Copies { get; } =
            [.. Enumerable.Range(0, ITextures.SmallerCopies + 1).Select(copy => new byte[(width >> copy) * (height >> copy) * 4])];
    }
}
