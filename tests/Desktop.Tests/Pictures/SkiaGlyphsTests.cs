/*
 * Checks the size, place and pixels of letters drawn into an atlas. Glyph offsets are measured
 * from the pen position on the base line, with y growing downwards. The atlas writes to fake
 * textures, so single pixels can be read back.
 */
using Brightloom.Desktop.Pictures;
using Brightloom.Engine.Drawing;

namespace Brightloom.Desktop.Tests.Pictures;

public sealed class SkiaGlyphsTests : IDisposable
{
    private readonly TestFolder cache = new();
    private readonly Atlas atlas;
    private readonly SkiaGlyphs glyphs;

    public SkiaGlyphsTests()
    {
        atlas = new Atlas(new FakeTextures(), cache.Cache);
        glyphs = new SkiaGlyphs(atlas);
    }

    public void Dispose()
    {
        atlas.Dispose();
        cache.Dispose();
    }

    [Fact]
    public void Widths_and_drawn_letters_agree()
    {
        foreach (int letter in "iWg8ЖΩ")
        {
            foreach (FontWeight weight in Enum.GetValues<FontWeight>())
            {
                // Advance works without an atlas and is given for size 1; times 100 it can be
                // compared with the glyph drawn at size 100.
                float advance = new SkiaGlyphs().Advance(letter, weight) * 100;
                Glyph glyph = glyphs.Get(letter, weight, 100);

                // A letter nearly fills its width; its picture has a pixel of air on each side.
                Assert.InRange(glyph.PixelSize.X, advance * 0.4f, advance + 4);
                Assert.InRange(glyph.Offset.X, -3, advance * 0.3f);
            }
        }
    }

    [Fact]
    public void Letters_stand_on_the_base_line_and_outlines_reach_around_them()
    {
        Glyph plain = glyphs.Get('H', FontWeight.Bold, 40);
        Glyph outline = glyphs.Get('H', FontWeight.Bold, 40, outline: 3);

        // Offset plus height is the lower edge. An "H" ends on the base line, so up to 2 pixels
        // below it are left for air and rounding.
        Assert.InRange(plain.Offset.Y + plain.PixelSize.Y, 0, 2);
        // An outline of 3 moves the upper left corner by 3 both ways and adds 3 on each side, so 6
        // to width and height.
        Assert.Equal((plain.Offset.X - 3, plain.Offset.Y - 3), (outline.Offset.X, outline.Offset.Y));
        Assert.Equal((plain.PixelSize.X + 6, plain.PixelSize.Y + 6), (outline.PixelSize.X, outline.PixelSize.Y));
    }

    [Fact]
    public void A_blank_has_no_picture_and_a_missing_letter_a_visible_one()
    {
        Assert.Null(glyphs.Get(' ', FontWeight.Regular, 30).Picture);
        // Looks near the upper edge, in the middle: a solid pixel there proves that an unknown
        // letter isn't simply left blank.
        Assert.Equal(255, FakeTextures.Pixel(glyphs.Get(0x4E00, FontWeight.Regular, 100).Picture!, 0.5f, 0.05f).A);
    }

    [Fact]
    public void Showing_a_known_letter_allocates_nothing()
    {
        // Draws and stores the letter before counting, since the first call has to allocate.
        glyphs.Get('a', FontWeight.Bold, 30, 2);
        glyphs.Get('a', FontWeight.Bold, 30, 2);
        // Counts this thread alone, so tests running beside it don't disturb the result.
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 1000; i++)
        {
            glyphs.Get('a', FontWeight.Bold, 30, 2);
        }

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
