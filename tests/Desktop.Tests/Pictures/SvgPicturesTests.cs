/*
 * Writes small SVG files to a folder, loads them as pictures and reads the drawn pixels back from
 * fake textures. The tests cover size, frames, broken files, a change of density and running
 * without a window. Drawn pictures go through an atlas with its own cache folder, and both folders
 * are new for each test.
 */
using System.Numerics;
using Brightloom.Desktop.Pictures;
using Brightloom.Engine.Drawing;

namespace Brightloom.Desktop.Tests.Pictures;

public sealed class SvgPicturesTests : IDisposable
{
    private static readonly Color Red = new(255, 0, 0);
    private static readonly Color Green = new(0, 255, 0);
    private static readonly Color Blue = new(0, 0, 255);
    private static readonly Color Magenta = new(255, 0, 255);

    private readonly TestFolder art = new();
    private readonly TestFolder cache = new();
    private readonly FakeTextures textures = new();
    private readonly Atlas atlas;

    public SvgPicturesTests() => atlas = new Atlas(textures, cache.Cache);

    public void Dispose()
    {
        // The atlas uses the cache folder, so it has to go first.
        atlas.Dispose();
        cache.Dispose();
        art.Dispose();
    }

    [Fact]
    public void A_picture_is_as_large_as_its_file_says()
    {
        // The viewBox is 20 by 10 but width and height say 40 by 20, and these count. The square
        // fills the left half, so 0.4 across is red and 0.6 is empty.
        art.Write("dot.svg", "<svg xmlns='http://www.w3.org/2000/svg' width='40' height='20' viewBox='0 0 20 10'><rect width='10' height='10' fill='#f00'/></svg>");

        Picture dot = new SvgPictures(art.Path, loud: true, atlas).Get("dot");

        Assert.Equal(new Vector2(40, 20), dot.Size);
        Assert.Equal((Red, Color.Transparent), (FakeTextures.Pixel(dot, 0.4f, 0.9f), FakeTextures.Pixel(dot, 0.6f, 0.1f)));
    }

    [Fact]
    public void Each_frame_is_drawn_alone_over_what_all_share()
    {
        // The blue bar lies outside the frame groups and so belongs to both frames. There is no
        // width or height here, so the size comes from the viewBox.
        art.Write("Creeps/round.svg", """
            <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 80 40" data-slice="8 4 8 6">
              <rect width="20" height="40" fill="#00f"/>
              <g id="frame-0"><rect x="20" width="20" height="40" fill="#f00"/></g>
              <g id="frame-1"><rect x="60" width="20" height="40" fill="#0f0"/></g>
            </svg>
            """);

        Picture[] frames = new SvgPictures(art.Path, loud: true, atlas).Frames("Creeps/round");

        // The samples at 0.1, 0.4 and 0.9 lie at x = 8, 32 and 72: in the blue bar, in the red one
        // of frame 0 and in the green one of frame 1.
        Color[][] columns = [.. frames.Select(frame => new[] { 0.1f, 0.4f, 0.9f }.Select(x => FakeTextures.Pixel(frame, x, 0.5f)).ToArray())];
        Assert.Equal([[Blue, Red, Color.Transparent], [Blue, Color.Transparent, Green]], columns);
        Assert.All(frames, frame => Assert.Equal((new Vector2(80, 40), new Vector4(8, 4, 8, 6)), (frame.Size, frame.Slice)));
    }

    [Theory]
    [InlineData("<svg viewBox='0 0 9 9'>\n<g>\n</svg>", "bad.svg:3): ")]
    [InlineData("<svg\n width='9'/>", "bad.svg:1): the svg element needs a viewBox")]
    [InlineData("<svg viewBox='0 0 9 9'>\n<g id='frame-1'/></svg>", "bad.svg:2): expected \"frame-0\"")]
    [InlineData("<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 9 9'><path d='oops'/></svg>", "bad.svg): nothing is drawn")]
    [InlineData(null, "there is no file bad.svg")]
    public void What_is_broken_or_missing_is_logged_once_and_drawn_as_checks(string? text, string expected)
    {
        if (text is not null)
        {
            art.Write("bad.svg", text);
        }

        using var log = new LogLines();
        var pictures = new SvgPictures(art.Path, loud: true, atlas);
        // Asked for twice, because the second call must not log again.
        pictures.Get("bad");
        Picture picture = pictures.Get("bad");

        Assert.Single(log.With(expected));
        Assert.Equal(Magenta, FakeTextures.Pixel(picture, 0, 0));
    }

    [Fact]
    public void A_settled_new_density_draws_the_same_picture_objects_anew()
    {
        art.Write("dot.svg", "<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 10 10'><rect width='10' height='10' fill='#f00'/></svg>");
        var pictures = new SvgPictures(art.Path, loud: true, atlas, density: 1);
        Picture dot = pictures.Get("dot");
        Picture icon = pictures.Get("Icons/Home");
        // Uv holds shares of the page, so this gives the width in real pixels, which changes with
        // density while Size does not.
        float PixelWidth(Picture picture) => picture.Uv.Width * picture.Page!.Width;

        for (int i = 0; i < 60; i++)
        {
            // The density differs in each call, from 1 to 1.59, as while a window is being
            // resized. It never settles, so nothing may be redrawn and the widths stay 10 and 96.
            pictures.Update(1 + (i * 0.01f));
        }

        Assert.Equal((10, 96), (PixelWidth(dot), PixelWidth(icon)));

        // Now the density stays at 2, but the redrawing takes an unknown number of updates, so the
        // test repeats them until the width is 2 * 10 = 20 or 30 seconds are over.
        Assert.True(SpinWait.SpinUntil(
            () =>
            {
                pictures.Update(2);
                return PixelWidth(dot) == 20;
            },
            TimeSpan.FromSeconds(30)));
        Assert.Equal(192, PixelWidth(icon));
        // The object fetched at the start is read again here, so holders of a picture needn't ask
        // for it anew.
        Assert.Equal(Red, FakeTextures.Pixel(dot, 0.5f, 0.5f));
        Assert.Single(textures.Pages);
    }

    [Fact]
    public void Without_a_window_there_are_sizes_and_frames_but_no_pages()
    {
        art.Write("two.svg", "<svg viewBox='0 0 30 20'><g id='frame-0'/><g id='frame-1'/></svg>");

        // Without an atlas nothing is drawn: the two frames get their size of 30 by 20 from the
        // viewBox, and Page stays null.
        Picture[] frames = new SvgPictures(art.Path, loud: true).Frames("two");

        Assert.Equal([(new Vector2(30, 20), null), (new Vector2(30, 20), null)], frames.Select(frame => (frame.Size, frame.Page)));
    }
}
