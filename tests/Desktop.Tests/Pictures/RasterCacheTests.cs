/*
 * Checks that drawn pictures survive from one start of the game to the next, and that a damaged,
 * cut or occupied file costs no more than drawing again. DrawnIn plays one start: it opens the
 * cache on the shared folder, asks for pictures, and closes it again.
 */
using Brightloom.Desktop.Pictures;

namespace Brightloom.Desktop.Tests.Pictures;

public sealed class RasterCacheTests : IDisposable
{
    private readonly TestFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void A_second_start_draws_nothing()
    {
        Assert.Equal("abc", DrawnIn(["a", "b", "c"]));
        Assert.Equal("", DrawnIn(["a", "b", "c"]));
    }

    [Theory]
    [InlineData(0, "abc")] // the first record's head: nothing behind it can be found any more
    [InlineData(100, "a")] // a pixel of the first picture
    [InlineData(-1, "c")] // a pixel of the last picture
    public void A_damaged_file_costs_only_drawing_again(int place, string expected)
    {
        DrawnIn(["a", "b", "c"]);
        string file = Assert.Single(Directory.GetFiles(folder.Cache.Path));
        byte[] bytes = File.ReadAllBytes(file);
        // A negative place counts from the end, so -1 is the last byte. Flipping one bit is sure
        // to change the byte, whatever it was.
        bytes[place < 0 ? bytes.Length + place : place] ^= 0x40;
        File.WriteAllBytes(file, bytes);

        Assert.Equal(expected, DrawnIn(["a", "b", "c"]));
        // The start before has stored the redrawn pictures again, so the damage doesn't last.
        Assert.Equal("", DrawnIn(["a", "b", "c"]));
    }

    [Fact]
    public void A_write_that_was_cut_off_loses_only_its_own_picture()
    {
        DrawnIn(["a", "b", "c"]);
        string file = Assert.Single(Directory.GetFiles(folder.Cache.Path));
        // Ten bytes are less than the 240 bytes of pixels in the last picture, so the records of
        // "a" and "b" stay whole.
        File.WriteAllBytes(file, File.ReadAllBytes(file)[..^10]);

        Assert.Equal("c", DrawnIn(["a", "b", "c"]));
    }

    [Fact]
    public void A_second_game_at_the_same_time_works_without_the_file()
    {
        // Kept open during the second start, which must draw for itself instead of failing.
        using var first = new RasterCache(folder.Cache);

        Assert.Equal("ab", DrawnIn(["a", "b"]));
    }

    /// <summary>One start of the game that needs these pictures; tells which of them it had to draw.</summary>
    private string DrawnIn(string[] keys)
    {
        using var cache = new RasterCache(folder.Cache);
        string drawn = "";
        foreach (string key in keys)
        {
            byte[] pixels = [.. Enumerable.Repeat((byte)key[0], 10 * 6 * 4)];
            // The callback runs when the cache can't supply the picture, so the collected keys are
            // the misses.
            Raster raster = cache.Get(key, () =>
            {
                drawn += key;
                return new Raster(10, 6, pixels, -2, 3);
            });
            // Checked for stored and fresh pictures alike, so a damaged record can't pass as a
            // hit.
            Assert.Equal((10, 6, -2, 3), (raster.Width, raster.Height, raster.Left, raster.Top));
            Assert.Equal(pixels, raster.Pixels);
        }

        return drawn;
    }
}
