/*
 * Checks that the atlas packs pictures without mixing their pixels and that it gives memory back.
 * The fake textures keep pages in plain arrays, so the tests can read back what was placed and
 * count the pages. Small pages of 256 make crowding happen quickly.
 */
using System.Numerics;
using Brightloom.Desktop.Pictures;
using Brightloom.Engine.Drawing;

namespace Brightloom.Desktop.Tests.Pictures;

public sealed class AtlasTests : IDisposable
{
    private readonly TestFolder cache = new();
    private readonly FakeTextures textures = new();
    private readonly Atlas atlas;

    public AtlasTests() => atlas = new Atlas(textures, cache.Cache) { PageSize = 256 };

    public void Dispose()
    {
        // The atlas was built on the folder's cache, so it goes before the folder.
        atlas.Dispose();
        cache.Dispose();
    }

    [Fact]
    public void Pictures_of_all_sizes_keep_their_own_pixels_up_to_the_edge()
    {
        var pictures = new List<Picture>();
        for (int i = 0; i < 200; i++)
        {
            // One is larger than a page.
            int width = i == 50 ? 300 : 3 + (i * 7 % 60);
            // Sizes run from 3 to 62 wide and 3 to 52 high in a mixed order; number 50 is 300 by
            // 3.
            int height = 3 + (i * 13 % 50);
            pictures.Add(new Picture($"{i}", new Vector2(width, height)));
            // Each picture is filled with its own value from 1 to 200. Zero is left out because
            // untouched page memory is zero.
            atlas.Place(pictures[i], new Raster(width, height, [.. Enumerable.Repeat((byte)(i + 1), width * height * 4)]));
        }

        Assert.All(pictures, picture =>
        {
            byte own = (byte)(int.Parse(picture.Name) + 1);
            // The corners show whether a neighbour bleeds in. The places stop at 0.999 because 1
            // would already read the pixel behind the edge.
            Assert.All(
                new[] { (0, 0), (0.999f, 0), (0, 0.999f), (0.999f, 0.999f), (0.5f, 0.5f) },
                place =>
                {
                    // Those that are drawn much smaller are read from the smallest copy.
                    Assert.Equal(new Color(own, own, own, own), FakeTextures.Pixel(picture, place.Item1, place.Item2));
                    Assert.Equal(new Color(own, own, own, own), FakeTextures.Pixel(picture, place.Item1, place.Item2, ITextures.SmallerCopies));
                });
        });
    }

    [Fact]
    public void Letters_of_ever_new_sizes_dont_fill_the_memory()
    {
        using var art = new TestFolder();
        art.Write("dot.svg", "<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 10 10'><rect width='10' height='10' fill='#f00'/></svg>");
        var pictures = new SvgPictures(art.Path, loud: true, atlas);
        atlas.PageSize = 256;
        var glyphs = new SkiaGlyphs(atlas);
        Picture dot = pictures.Get("dot");

        // A hundred sizes, each a new picture, must fit in at most four pages at all times, so old
        // letters have to make room.
        for (int size = 30; size < 130; size++)
        {
            pictures.Update(1);
            Assert.NotNull(glyphs.Get('W', FontWeight.Bold, size).Picture);
            Assert.InRange(textures.Pages.Count, 1, 4);
        }

        // The picture must still show its own red after all that clearing.
        Assert.Equal(new Color(255, 0, 0), FakeTextures.Pixel(dot, 0.5f, 0.5f));
    }
}
