/*
 * Checks that the gold and kill counters leave room for the clock between them even with long
 * numbers. A headless game gets glyphs of a fixed width, so the result rests on known measures.
 */
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Ui;
using Brightloom.Vantra.Battle.Show.Feedback;

namespace Brightloom.Vantra.Tests.Stage;

public class CountersTests
{
    [Fact]
    public void The_counters_never_touch_the_clock()
    {
        using var game = new TestGame(Platform.Headless() with { Glyphs = new WideGlyphs() });
        game.WaitForLobby();
        game.Fight();
        var (gold, beaten) = (game.Loop.Scenes.First<GoldCounter>()!, game.Loop.Scenes.First<KillCounter>()!);
        (gold.Text, beaten.Text) = ("9999", "99999");
        // The new texts need a frame to change the layout before anything is measured.
        game.Loop.Step();

        Rect clock = game.Loop.Scenes.First<StageClock>()!.BoundsOnCanvas();
        // The parent is measured, as it can reach further than the text alone.
        Assert.True(((Element)gold.Parent!).BoundsOnCanvas().Right < clock.X);
        Assert.True(clock.Right < ((Element)beaten.Parent!).BoundsOnCanvas().X);
    }

    /// <summary>As wide as the digits of the game's font.</summary>
    private sealed class WideGlyphs : IGlyphs
    {
        public float Ascent => 0.8f;

        public float LineHeight => 1.2f;

        public float Advance(int codePoint, FontWeight weight) => 0.7f;

        public Glyph Get(int codePoint, FontWeight weight, float pixelSize, float outline = 0) => default;
    }
}
