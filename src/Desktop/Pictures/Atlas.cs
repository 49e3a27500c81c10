using System.Runtime.InteropServices;
using Brightloom.Engine;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Resources;

namespace Brightloom.Desktop.Pictures;

/// <summary>
/// The texture pages that pictures and letters share, so that a whole screen is drawn from few of them. What has been
/// drawn once comes from a file in <paramref name="cache"/> ever after.
/// </summary>
public sealed class Atlas(ITextures textures, CacheFolder cache) : IDisposable
{
    // Each picture's edge is repeated around it: neighbours don't shine through when it is drawn smaller, and ground
    // tiles join without a seam.
    private const int Border = 2;

    // Each picture fills whole pixels also in the page's smallest copy, so that none has a part of its neighbour there.
    private const int Grid = 1 << ITextures.SmallerCopies;

    // Letters of many sizes may fill this many pages beside the pictures before all are laid out anew.
    private const int SparePages = 2;

    private readonly List<(TexturePage Texture, ShelfPacker Room)> pages = [];
    private byte[] bordered = [];
    private int pagesAtFirst;

    /// <summary>All places are lost: pictures must be placed again, letters be drawn again when they are needed.</summary>
    internal event Action? Cleared;

    internal RasterCache Rasters { get; } = new(cache);

    /// <summary>Width and height of new pages.</summary>
    internal int PageSize { get; set; } = 2048;

    /// <summary>Makes the next pages large enough that most of what is on the screen shares one.</summary>
    /// <param name="density">Pixels for one design unit.</param>
    internal void UseDensity(float density) => PageSize = density > 0.75f ? 4096 : 2048;

    internal void Place(Picture picture, Raster raster)
    {
        int width = ToGrid(raster.Width + (2 * Border));
        int height = ToGrid(raster.Height + (2 * Border));
        (TexturePage page, int x, int y) = FindRoom(width, height);
        Span<byte> pixels = WithBorder(raster, width, height);
        textures.Update(page, copy: 0, x, y, width, height, pixels);
        for (int copy = 1; copy <= ITextures.SmallerCopies; copy++)
        {
            pixels = Halve(pixels, width >> (copy - 1));
            textures.Update(page, copy, x >> copy, y >> copy, width >> copy, height >> copy, pixels);
        }

        picture.Place(page, new Rect(
            (x + Border) / (float)page.Width,
            (y + Border) / (float)page.Height,
            raster.Width / (float)page.Width,
            raster.Height / (float)page.Height));
    }

    /// <summary>Starts with empty pages again. Only between two paintings, as the old pages end at once.</summary>
    internal void Clear()
    {
        foreach ((TexturePage texture, _) in pages)
        {
            textures.Delete(texture);
        }

        pages.Clear();
        Cleared.Raise();
        pagesAtFirst = pages.Count;
    }

    internal void ClearWhenCrowded()
    {
        if (pages.Count > Math.Max(pagesAtFirst, 1) + SparePages)
        {
            Clear();
        }
    }

    public void Dispose() => Rasters.Dispose();

    private (TexturePage Page, int X, int Y) FindRoom(int width, int height)
    {
        foreach ((TexturePage texture, ShelfPacker room) in pages)
        {
            if (room.TryAdd(width, height, out int x, out int y))
            {
                return (texture, x, y);
            }
        }

        int pageWidth = Math.Max(PageSize, width);
        int pageHeight = Math.Max(PageSize, height);
        var newRoom = new ShelfPacker(pageWidth, pageHeight);
        newRoom.TryAdd(width, height, out int newX, out int newY);
        TexturePage newPage = textures.Create(pageWidth, pageHeight);
        pages.Add((newPage, newRoom));
        return (newPage, newX, newY);
    }

    private static int ToGrid(int size) => (size + Grid - 1) / Grid * Grid;

    /// <summary>Four pixels become one, in the same memory.</summary>
    private static Span<byte> Halve(Span<byte> pixels, int width)
    {
        // Two of a pixel's four values at a time: each has room to grow to the sum of four.
        const uint everyOther = 0x00FF00FF;
        const uint half = 0x00020002;
        Span<uint> all = MemoryMarshal.Cast<byte, uint>(pixels);
        int written = 0;
        for (int row = 0; row < all.Length; row += 2 * width)
        {
            ReadOnlySpan<uint> upper = all.Slice(row, width);
            ReadOnlySpan<uint> lower = all.Slice(row + width, width);
            for (int x = 0; x < width; x += 2)
            {
                (uint a, uint b, uint c, uint d) = (upper[x], upper[x + 1], lower[x], lower[x + 1]);
                uint even = (a & everyOther) + (b & everyOther) + (c & everyOther) + (d & everyOther) + half;
                uint odd = ((a >> 8) & everyOther) + ((b >> 8) & everyOther) + ((c >> 8) & everyOther) + ((d >> 8) & everyOther) + half;
                all[written++] = ((even >> 2) & everyOther) | (((odd >> 2) & everyOther) << 8);
            }
        }

        return pixels[..(written * sizeof(uint))];
    }

    private Span<byte> WithBorder(Raster raster, int width, int height)
    {
        int size = width * height * 4;
        if (bordered.Length < size)
        {
            bordered = new byte[size];
        }

        int stride = width * 4;
        for (int y = 0; y < height; y++)
        {
            int sourceY = Math.Clamp(y - Border, 0, raster.Height - 1);
            ReadOnlySpan<byte> source = raster.Pixels.AsSpan(sourceY * raster.Width * 4, raster.Width * 4);
            Span<byte> row = bordered.AsSpan(y * stride, stride);
            source.CopyTo(row[(Border * 4)..]);
            for (int x = 0; x < Border; x++)
            {
                source[..4].CopyTo(row[(x * 4)..]);
            }

            for (int x = Border + raster.Width; x < width; x++)
            {
                source[^4..].CopyTo(row[(x * 4)..]);
            }
        }

        return bordered.AsSpan(0, size);
    }
}
