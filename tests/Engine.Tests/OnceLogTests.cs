/*
 * Checks that a fault which comes back is logged once, and that a different fault with the same
 * words still gets its own line. The first test drives a game loop by hand, with a tick, a layout
 * and a painting that go wrong in each frame; the second hands exceptions straight to OnceLog.
 */
using Brightloom.Engine.Tests.Ui;
using Brightloom.Engine.Ui;
using Brightloom.Engine.Ui.Layout;
using Brightloom.Engine.Ui.Painting;

namespace Brightloom.Engine.Tests;

public sealed class OnceLogTests
{
    [Fact]
    public void What_fails_in_every_frame_is_told_once()
    {
        using var log = new LogLines();
        var game = new TestInterface();
        // The time makes each message different, so equal text can't be what marks a repetition.
        game.Loop.Ticking += clock => throw new InvalidOperationException($"a bad tick at {clock.UnscaledNow}");
        var restless = new Element { Width = 10, Height = 10 };
        // Each size asks for the other one, 10 for 20 and 20 for 10, so the layout never settles.
        restless.Resized += () => restless.Width = restless.Size.X == 10 ? 20 : 10;
        game.Canvas.Attach(restless);
        game.Canvas.Attach(new Broken());

        for (int i = 0; i < 5; i++)
        {
            game.Loop.Step();
            game.Loop.Paint();
        }

        Assert.Single(log.With("a bad tick"));
        Assert.Single(log.With("rounds of layout"));
        Assert.Single(log.With("a bad painting"));
    }

    [Fact]
    public void Another_fault_with_the_same_words_is_told_as_well()
    {
        using var log = new LogLines();
        string? missing = null;
        Action faulty = () => _ = missing!.Length;
        // Both lambdas throw the same type with the same message, but from different places. Three
        // rounds of two give two lines.
        faulty += () => _ = missing!.Trim();
        var once = new OnceLog();
        for (int i = 0; i < 3; i++)
        {
            foreach (Action fault in Delegate.EnumerateInvocationList(faulty))
            {
                once.Exception(Assert.Throws<NullReferenceException>(fault), "A button");
            }
        }

        Assert.Equal(2, log.With("A button").Count());
    }

    private sealed class Broken : Element
    {
        protected override void Paint(Painter painter)
        {
            // Asks for another painting before failing, so that the fault returns in the next
            // frame.
            Invalidate(Change.Look);
            throw new InvalidOperationException("a bad painting");
        }
    }
}
