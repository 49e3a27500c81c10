/*
 * Checks motions that carry a property of a scene object from one value to another over time. A
 * test describes a motion on the shared card and then calls Run, which advances the frame clock
 * and updates the scene host's tweens, one sixtieth of a second at a time. The tests read the
 * card, or what callbacks and awaiting code have noted, between these calls, so an expected value
 * belongs to a known number of steps. The constructor attaches the card to the scene first,
 * because a card outside a scene refuses to be tweened.
 */
using System.Numerics;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Motion;
using Brightloom.Engine.Scenes;

namespace Brightloom.Engine.Tests.Motion;

public class TweenTests
{
    /// <summary>
    /// The channels are static, so starting a motion creates none; the allocation test below counts
    /// every byte that Play takes.
    /// </summary>
    private static readonly Channel<Card, float> Size = Channel.Of<Card>("size", card => card.Size, (card, size) => card.Size = size);
    private static readonly Channel<Card, Vector2> Place = Channel.Of<Card>("place", card => card.Place, (card, place) => card.Place = place);
    private static readonly Channel<Card, Color> Tint = Channel.Of<Card>("tint", card => card.Tint, (card, tint) => card.Tint = tint);

    private readonly FrameClock clock = new();
    private readonly SceneHost scenes = new();
    private readonly Card card;

    public TweenTests() => card = scenes.Survivors.Attach(new Card());

    public static TheoryData<string, Func<Tween, Tween>, float[]> Moments => new()
    {
        // The size moves from 0 to 100; one value for each fifteen steps (a quarter of a second).
        { "evenly", tween => tween.For(1), [0, 25, 50, 75, 100, 100] },
        { "after a while", tween => tween.For(0.5f).After(0.5f), [0, 0, 0, 50, 100, 100] },
        { "at once", tween => tween.For(0), [0, 100, 100] },
        { "eased", tween => tween.For(1).Ease(Ease.InQuad), [0, 6.25f, 25, 56.25f, 100] },
        { "along a curve", tween => tween.For(1).Ease(new Curve(0, 2, 1)), [0, 100, 200, 150, 100] },
        { "three times", tween => tween.For(0.5f).Repeat(3), [0, 50, 0, 50, 0, 50, 100, 100] },
        { "there and back", tween => tween.For(0.5f).Yoyo(1), [0, 50, 100, 50, 0, 0] },
        { "there and back without end", tween => tween.For(0.5f).Yoyo(), [0, 50, 100, 50, 0, 50, 100, 50, 0] },
    };

    [Theory]
    [MemberData(nameof(Moments))]
    public void A_motion_is_where_it_should_be_at_each_moment(string way, Func<Tween, Tween> described, float[] expected)
    {
        // Linear is set before the row's own description runs, so a row that calls Ease itself
        // replaces it.
        described(card.Tween(Size, 100).Ease(Ease.Linear));

        foreach (float size in expected)
        {
            // The check comes before the first Run, so the first value is the size before any
            // update; that is why even "at once" begins with 0. With InQuad, 15 of 60 steps give
            // 0.25 * 0.25 * 100 = 6.25. The curve 0, 2, 1 peaks halfway at 200, so it is at 100
            // after a quarter and at 150 after three. A repeated motion shows 0 where one pass
            // meets the next, and 100 after the last.
            Assert.True(Math.Abs(size - card.Size) < 0.01f, $"{way}: {card.Size} instead of {size} at {clock.Now:0.00} s");
            Run(0.25f);
        }
    }

    [Fact]
    public void A_delayed_motion_begins_where_it_is()
    {
        // Steps of 0.01 s make most delays end between two frames.
        for (float delay = 0.01f; delay < 3; delay += 0.01f)
        {
            card.Size = 0;
            card.Tween(Size, 100).For(1).Ease(Ease.Linear).After(delay);
            while (card.Size == 0)
            {
                Run(1 / 60f);
            }

            // The loop leaves at the first frame that shows movement. One frame of this motion is
            // worth 100 / 60 = 1.67, so a size above 5 would mean that it had skipped part of its
            // way.
            Assert.InRange(card.Size, 0, 5);
        }
    }

    [Fact]
    public void Only_unscaled_motion_goes_on_while_time_stands()
    {
        // Run still advances the clock by 30 steps, but scaled time gets nothing from them.
        clock.Scale = 0;
        card.Tween(Size, 100).For(0.5f);
        card.Tween(Place, new Vector2(3, 4)).For(0.5f).Unscaled();

        Run(0.5f);

        Assert.Equal(0, card.Size);
        Assert.Equal(new Vector2(3, 4), card.Place);
    }

    [Fact]
    public void A_new_motion_takes_over_the_same_property_only()
    {
        bool oldArrived = false;
        card.Tween(Size, 100).For(1).Ease(Ease.Linear).Then(() => oldArrived = true);
        card.Tween(Tint, Color.Black).For(1);
        Run(0.5f);

        // The old motion has brought the size to 50. The new one starts from there, so halfway
        // through its 0.5 s it is at 25; the old one would be at 75 by then.
        card.Tween(Size, 0).For(0.5f).Ease(Ease.Linear);
        Run(0.25f);
        Assert.Equal(25, card.Size, 0.01f);
        Run(0.25f);

        Assert.Equal(0, card.Size);
        Assert.Equal(Color.Black, card.Tint);
        // A motion that is replaced never arrives, so its Then callback must not run, even though
        // its full second has passed by now.
        Assert.False(oldArrived);
    }

    [Fact]
    public void Punches_in_quick_succession_never_add_up()
    {
        card.Size = 1;
        for (int i = 0; i < 20; i++)
        {
            // Each punch starts 3 steps into the 12 of the one before, while the size may still be
            // away from 1. If it took that size as its place of rest, the offsets would add up and
            // leave the range of 1 plus or minus 0.3.
            card.Tween(Size, 1.3f).For(0.2f).Ease(Curve.Punch());
            Run(0.05f);
            Assert.InRange(card.Size, 0.7f, 1.3f);
        }

        Run(0.2f);
        // The curve of a punch ends where it began, so the size returns to 1 and not to the target
        // of 1.3.
        Assert.Equal(1, card.Size);
    }

    [Fact]
    public async Task Awaited_steps_follow_each_other_until_one_is_stopped()
    {
        var steps = new List<string>();
        async Task Play()
        {
            // This motion arrives after 0.1 s but is awaited after the longer one, at 0.5 s.
            // Awaiting a motion that has already arrived must still give true.
            Tween quick = card.Tween(Place, Vector2.One).For(0.1f);
            if (!await card.Tween(Size, 100).For(0.5f) || !await quick)
            {
                return;
            }

            steps.Add("both arrived");
            if (!await card.Tween(Size, 0).For(0.5f))
            {
                steps.Add("stopped");
            }
        }

        Task play = Play();
        Run(0.4f);
        Assert.Empty(steps);
        // At 0.6 s in all, the first pair has arrived and the motion back to 0 is under way, which
        // leaves something for StopTweens to stop.
        Run(0.2f);
        Assert.Equal(["both arrived"], steps);
        Assert.True(card.IsMoving());

        card.StopTweens();
        Assert.False(card.IsMoving());
        Run(0.1f);
        await play;
        Assert.Equal(["both arrived", "stopped"], steps);
    }

    [Fact]
    public async Task A_motion_ends_quietly_with_its_object()
    {
        int calls = 0;
        // The callback sets a value that counting can't reach here, so the comparison below
        // catches a late step as well as a false arrival.
        Tween tween = card.Tween(_ => calls++).For(1).Then(() => calls = 1000);
        Task<bool> ended = tween.Ended;
        Run(0.1f);
        int before = calls;

        card.Destroy();
        Run(1);

        Assert.Equal(before, calls);
        Assert.False(await ended);
        // On a destroyed card a new motion is not refused but simply doesn't run, unlike on a card
        // that was never attached, which throws.
        Assert.False(card.Tween(Size, 5).For(1).IsRunning);
    }

    [Fact]
    public void A_failing_step_ends_its_motion_and_no_other()
    {
        using var log = new LogLines();
        // The failing motion is started first, so that an exception leaving the update would also
        // hold up the one after it. The single log line shows that it isn't called again in the
        // later frames.
        card.Tween(_ => throw new InvalidOperationException("torn thread"));
        card.Tween(Size, 100);

        Run(1);

        Assert.Equal(100, card.Size);
        Assert.Single(log.With("torn thread"));
    }

    [Fact]
    public void A_counter_shows_each_number_once_and_can_jump_to_its_end()
    {
        var shown = new List<long>();
        // A float has no room for 20,000,001: above 16,777,216 it holds even numbers only. The
        // exact last value shows that the count isn't rounded that way.
        Tween counter = card.Count(0, 20_000_001, shown.Add).For(1);
        Run(0.5f);
        counter.Finish();
        Run(1);

        Assert.Equal(20_000_001, shown[^1]);
        // Distinct and Order compare the list with itself, so a repeated number or a step
        // backwards fails, also in the second that runs after Finish.
        Assert.Equal(shown.Distinct(), shown);
        Assert.Equal(shown.Order(), shown);
    }

    [Fact]
    public void What_can_not_be_shown_is_refused()
    {
        Assert.Throws<ArgumentException>(() => card.Tween(Size, float.NaN));
        Assert.Throws<ArgumentOutOfRangeException>(() => card.Tween(Size, 1).For(float.PositiveInfinity));
        Assert.Throws<InvalidOperationException>(() => new Card().Tween(Size, 1));
    }

    [Fact]
    public void Starting_and_running_motions_allocates_nothing_after_warm_up()
    {
        void Play()
        {
            for (int i = 0; i < 60; i++)
            {
                card.Tween(Size, i).For(0.1f).Ease(Ease.OutBack);
                card.Tween(Tint, Color.Black).For(0.1f);
                Run(0.05f);
            }
        }

        // The first round lets code be compiled and storage grow; the second is measured. The
        // counter belongs to this thread, so tests on other threads don't disturb it.
        Play();
        long before = GC.GetAllocatedBytesForCurrentThread();
        Play();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    private void Run(float seconds)
    {
        // Rounding keeps a product that falls just below a whole number from losing a step: 0.05 s
        // must give 3. The clock goes first, because the update reads its time.
        for (int i = (int)MathF.Round(seconds * 60); i > 0; i--)
        {
            clock.Advance();
            scenes.Tweens.Update(clock);
        }
    }

    private sealed class Card() : SceneObject("card")
    {
        public float Size { get; set; }

        public Vector2 Place { get; set; }

        public Color Tint { get; set; } = Color.White;
    }
}
