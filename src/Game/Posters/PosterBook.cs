/*
 * Builds the animated posters, each a scene computed from the seconds alone. An entry of All pairs
 * an id with a method that creates fresh images, lists them from back to front for Scene and hands
 * over its local Pose function. Pose adds nothing up between calls, so whatever it changes in one
 * phase it has to set in the others too. Spot and Feet turn places counted from the upper left
 * corner into offsets from the middle.
 */
using System.Numerics;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Motion;
using static Brightloom.Vantra.Style.Look.MovingPicture;

namespace Brightloom.Vantra.Posters;

/// <summary>Something that the town recommends.</summary>
/// <param name="Id">Its texts are called "poster." + id + ".title" and ".promise".</param>
internal sealed record Poster(string Id, Func<MovingPicture> Draw);

/// <summary>Every poster, in the order in which the player sees them.</summary>
internal static class PosterBook
{
    public static readonly Vector2 Size = new(860, 920);

    /// <summary>
    /// PosterBanner walks through this by index and wraps at the end. The methods are only called
    /// when a poster is shown, so each showing gets its own images.
    /// </summary>
    public static readonly Poster[] All =
    [
        new("barber", Barber),
        new("theatre", Theatre),
        new("scarf", Scarf),
        new("laundry", Laundry),
        new("lamplighter", Lamplighter),
    ];

    /// <summary>Old Snip takes a little off the top, and a little more.</summary>
    private static MovingPicture Barber()
    {
        // The seconds of the cuts, one fewer than there are customers: each cut brings the next
        // smaller one, and done stays within 0 to 3.
        float[] cuts = [2.2f, 4.2f, 6.2f];
        var customers = new[] { ("fat", 360), ("round", 280), ("round", 190), ("dust-bunny", 150) };
        Image[] frays = Many(customers.Length, i => Standing($"Creeps/{customers[i].Item1}@3", customers[i].Item2, 250, 696));
        Image[] curls = Many(24, _ => new Image("Effects/thread-curl", 84));
        Image snip = Standing("Bosses/snip@2", 470, 610, 852);
        Vector2 place = snip.Offset;
        return Scene(10.5f, Pose, [Backdrop("barber"), .. frays, .. curls, snip]);

        void Pose(float seconds)
        {
            int done = cuts.Count(cut => seconds >= cut);
            // Counted from the last cut, or from the beginning before the first. At 5 s two cuts
            // are over, so done is 2 and since is 0.8.
            float since = done > 0 ? seconds - cuts[done - 1] : seconds;
            bool isHappy = done == cuts.Length && since > 1;
            for (int i = 0; i < frays.Length; i++)
            {
                frays[i].Active = i == done;
                frays[i].FrameIndex = (int)(seconds * (isHappy ? 8 : 3));
                float tremble = isHappy ? 0 : 4 * MathF.Sin(seconds * 50) * Share(since, 1.2f, 2);
                float hop = isHappy ? 46 * MathF.Abs(MathF.Sin(since * 6)) : 0;
                frays[i].Offset = Feet(250 + tremble, 696 - hop, customers[i].Item2);
                frays[i].Scale = new Vector2(done > 0 ? 0.6f + (0.4f * Grown(since)) : 1);
            }

            // He leans in before each cut, and back after it.
            float lean = done < cuts.Length ? Ease.InQuad.At(Share(seconds, cuts[done] - 0.35f, cuts[done])) : 0;
            // The larger of leaning in and drawing back counts. At a cut the first falls from 1 to
            // 0 as the second starts at 1, so he doesn't jump; after the last cut only the second
            // is left.
            lean = Math.Max(lean, done > 0 ? 1 - Share(since, 0.1f, 0.7f) : 0);
            snip.FrameIndex = lean > 0.3f ? 5 : (int)(seconds * 4) % 4;
            snip.Offset = place - new Vector2(130 * lean, 40 * lean);
            snip.Rotation = -14 * lean;
            for (int i = 0; i < curls.Length; i++)
            {
                // Remainders of the index scatter the curls without a random source, so each keeps
                // its path from frame to frame. Speeds lie between 130 and 339: 130, 201, 272, 133
                // and so on.
                float speed = 130 + (i * 71 % 210);
                float angle = -0.2f - (i * 0.41f % 2.7f);
                curls[i].Active = done > 0 && since < 1.4f;
                curls[i].Tint = Color.Hex(done == 1 ? "#8BD450" : "#B04BD8");
                // Negative angles throw the curls upward, as y grows downward, and the term with
                // since squared pulls them down again.
                curls[i].Offset = Spot(250, 560) + new Vector2(MathF.Cos(angle) * speed * since, (MathF.Sin(angle) * speed * 1.8f * since) + (430 * since * since));
                curls[i].Rotation = since * ((i % 2 * 500) - 250);
                curls[i].Opacity = 1 - Share(since, 0.9f, 1.4f);
            }
        }
    }

    /// <summary>The tragedy of the moth and the candle. She is fine.</summary>
    private static MovingPicture Theatre()
    {
        // When the candle goes out. What follows is timed from here and ends at Out + 2.6 = 9 s,
        // just before the curtain starts to close at 9.2; a later Out needs a later curtain.
        const float Out = 6.4f;
        Image left = Curtain(At.Left);
        Image right = Curtain(At.Right);
        right.Scale = new Vector2(-1, 1);
        var light = new Image("Effects/glow", 1100) { Offset = Spot(430, 420) };
        var candle = new Image("Posters/candle") { Width = 180, Height = 324, Offset = Spot(430, 540) };
        var moth = new Image("Creeps/moth@3", 210);
        var dark = new Image("Ui/solid") { Width = Length.Fill, Height = Length.Fill, Stretches = true };
        string[] kinds = ["round", "long", "top-hat", "pin-mouse", "round"];
        Image[] audience = Many(kinds.Length, i => new Image($"Creeps/{kinds[i]}@2", 210) { Tint = Color.Hex("#6A58A8") });
        // The dark layer lies over the stage but under curtains and audience, so only the stage is
        // dimmed.
        return Scene(11, Pose, [Backdrop("stage"), light, candle, moth, dark, left, right, .. audience]);

        void Pose(float seconds)
        {
            // Rises from 0 to 1 as the curtain opens and falls back as it closes, so the scene
            // starts and ends shut.
            float open = Ease.InOutQuad.At(Share(seconds, 0.8f, 2.4f)) - Ease.InOutQuad.At(Share(seconds, 9.2f, 10.6f));
            left.Offset = new Vector2(-400 * open, 0);
            right.Offset = new Vector2(400 * open, 0);

            bool isOut = seconds >= Out;
            candle.FrameIndex = isOut ? 1 : 0;
            light.Tint = Palette.LanternLight.Fade(isOut ? 0 : 0.55f + (0.08f * MathF.Sin(seconds * 13)));
            dark.Tint = Palette.Night.Fade(isOut ? 0.6f * (1 - Share(seconds, Out + 1, Out + 1.8f)) : 0.12f);

            // Nearer with each round, and then to the front to take her bow.
            float round = seconds * 2.6f;
            float width = 300 - (270 * Share(seconds, 2, Out));
            // The height swings twice as fast as the width, which draws a lying figure of eight;
            // width shrinks from 300 to 30 until the candle goes out.
            Vector2 flight = Spot(430, 400) + new Vector2(MathF.Cos(round) * width, MathF.Sin(round * 2) * width * 0.4f);
            Vector2 front = Spot(230, 590) + new Vector2(0, 26 * MathF.Sin(seconds * 5));
            moth.Offset = Vector2.Lerp(flight, front, Ease.InOutQuad.At(Share(seconds, Out + 0.9f, Out + 1.7f)));
            moth.FrameIndex = (int)(seconds * 14);
            // Her x follows the cosine, so a positive sine means she is flying left, and the
            // picture is mirrored.
            moth.Scale = new Vector2(MathF.Sin(round) > 0 && !isOut ? -1 : 1, 1);
            // Half a sine wave: she tilts up to 16 degrees and is upright again at the end of the
            // bow.
            moth.Rotation = isOut ? 16 * MathF.Sin(Share(seconds, Out + 1.8f, Out + 2.6f) * MathF.PI) : 0;

            float joy = Share(seconds, Out + 1.6f, Out + 2);
            for (int i = 0; i < audience.Length; i++)
            {
                float hop = joy * 70 * MathF.Abs(MathF.Sin((seconds * 6) + i));
                audience[i].Offset = Spot(62 + (i * 184), 850 - hop + (i % 2 * 24));
            }
        }

        static Image Curtain(Vector2 side) => new("Posters/curtain") { Width = 470, Height = 800, Anchor = side with { Y = 0 } };
    }

    /// <summary>One scarf, one customer, and the many who carry it home.</summary>
    private static MovingPicture Scarf()
    {
        // Pieces are 70 apart but 80 wide, so neighbours overlap and leave no gap.
        const int Pieces = 52;
        const float Piece = 70;
        const float Gap = 520;
        string[] carriers = ["top-hat", "round", "long", "pin-mouse", "needles", "round", "dust-bunny"];
        Image[] scarf = Many(Pieces, i => i is 0 or Pieces - 1
            ? new Image("Posters/scarf-end") { Width = 84, Height = 90, Scale = new Vector2(i == 0 ? 1 : -1, 1) }
            : new Image("Posters/scarf") { Width = 80, Height = 90 });
        Image[] frays = Many(carriers.Length, i => new Image($"Creeps/{carriers[i]}@2", 210));
        Image[] flakes = Many(26, i => new Image("Effects/glow", 16 + (i * 7 % 14)));
        return Scene(11, Pose, [Backdrop("wool-shop"), .. frays, .. scarf, .. flakes]);

        void Pose(float seconds)
        {
            // By 11 s the head is at 4570 and the last piece, 51 * 70 = 3570 behind it, at 1000,
            // so all of the scarf has left the scene, which is 860 wide.
            float head = -160 + (430 * seconds);
            for (int i = 0; i < frays.Length; i++)
            {
                float x = head - 90 - (i * Gap);
                float hop = 22 * MathF.Abs(MathF.Sin((seconds * 7) + (i * 1.3f)));
                frays[i].Offset = Feet(x, 842 - hop, 210);
                frays[i].FrameIndex = (int)(seconds * 9) + i;
                frays[i].Scale = new Vector2(-1, 1);
            }

            for (int i = 0; i < Pieces; i++)
            {
                // It hangs down between those who carry it.
                float x = head - (i * Piece);
                // Grows by pi from one carrier to the next. The squared sine is 0 at each carrier
                // and 1 midway, where the scarf hangs 80 lower; the rotation below follows that
                // slope.
                float phase = (head - 90 - x) / Gap * MathF.PI;
                scarf[i].Offset = Spot(x, 664 + (80 * MathF.Sin(phase) * MathF.Sin(phase)) + (4 * MathF.Sin((seconds * 9) + (i * 0.5f))));
                scarf[i].Rotation = -25 * MathF.Sin(phase * 2);
            }

            for (int i = 0; i < flakes.Length; i++)
            {
                // Wraps after 960, which is 40 more than the scene is high. Flakes run from -20 to
                // 940, so the jump back happens out of sight.
                float fall = ((seconds * (50 + (i * 13 % 40))) + (i * 97)) % 960;
                flakes[i].Offset = Spot((i * 149 % 900) + (20 * MathF.Sin(seconds + i)), fall - 20);
            }
        }
    }

    /// <summary>Grandfather Iron makes everything flat. Whoever lies on his table, too.</summary>
    private static MovingPicture Laundry()
    {
        Image fray = Standing("Creeps/round@3", 250, 400, 660);
        // 0.92 is the middle plus the 0.42 that Feet uses, so flattening shrinks him towards his
        // feet.
        fray.Pivot = new Vector2(0.5f, 0.92f);
        Image iron = Standing("Bosses/iron@2", 440, 0, 0);
        Image[] steam = Many(14, _ => new Image("Effects/puff", 110));
        return Scene(10.5f, Pose, [Backdrop("laundry"), fray, .. steam, iron]);

        void Pose(float seconds)
        {
            // There, back, and there again; then he looks at his work.
            float way = seconds < 4 ? Ease.InOutQuad.At(Share(seconds, 1.6f, 3)) : 1 - Ease.InOutQuad.At(Share(seconds, 4, 5.4f));
            float x = 710 - (700 * way);
            iron.Offset = Feet(x, 668 - (300 * (1 - Share(seconds, 0.4f, 1.4f))) - (120 * Share(seconds, 5.4f, 6.2f)), 440, ground: 0.453f);
            iron.FrameIndex = way is > 0.02f and < 0.98f ? 5 : (int)(seconds * 3) % 4;
            // He turns only while standing at an end: at 3.5 s on the left and at 5.6 s on the
            // right.
            iron.Scale = new Vector2(seconds is > 3.5f and < 5.6f ? 1 : -1, 1);

            // Timed to the iron's way: it passes the customer at x 400 at about 2.26 s and 4.74 s.
            // A change to the way needs a change here.
            float pressed = Math.Max(Share(seconds, 2.1f, 2.4f) * 0.7f, Share(seconds, 4.5f, 4.8f));
            float back = Share(seconds, 7.6f, 8.1f);
            // The first pass leaves a height of 1 - 0.7 * 0.7 = 0.51, the second 0.3. OutBack
            // overshoots, so he springs up a little too tall before he settles.
            float height = 1 - (0.7f * pressed * (1 - Ease.OutBack.At(back)));
            fray.Scale = new Vector2(1 + ((1 - height) * 0.75f), height);
            fray.FrameIndex = back > 0 ? (int)(seconds * 9) : 0;
            fray.Offset = Feet(400, 660 - (back >= 1 ? 60 * MathF.Abs(MathF.Sin((seconds - 8.1f) * 6)) : 0), 250);
            for (int i = 0; i < steam.Length; i++)
            {
                // Each puff repeats its rise, shifted by a fourteenth of a round from the next, so
                // the steam is even.
                float age = ((seconds * 0.9f) + (i / 14f)) % 1;
                steam[i].Offset = Feet(x + ((i * 53 % 260) - 130), 640 - (260 * age), 110);
                steam[i].Scale = new Vector2(0.4f + age);
                steam[i].Opacity = way is > 0.02f and < 0.98f ? 0.8f * (1 - age) : 0;
            }
        }
    }

    /// <summary>A dark street, until the apprentice runs by.</summary>
    private static MovingPicture Lamplighter()
    {
        const float Gap = 420;
        const float Speed = 300;
        var street = new Town { Width = 1180, Height = 1640, Anchor = At.Bottom, Pivot = At.Bottom, Scale = new Vector2(0.74f), Offset = new Vector2(0, 240) };
        var night = new Image("Ui/solid") { Width = Length.Fill, Height = Length.Fill, Stretches = true };
        // Nine are enough: when he stops the street has moved 9.2 * 300 = 2760, and the last lamp,
        // at 620 + 8 * 420 - 2760 = 1220, is still beyond the right edge.
        Image[] lights = Many(9, _ => new Image("Effects/glow", 620));
        Image[] lamps = Many(9, _ => new Image("Posters/lamp-post") { Width = 190, Height = 570 });
        var hero = new HeroFigure(300) { Offset = Feet(400, 862, 300) };
        return Scene(11, Pose, [street, night, .. lights, .. lamps, hero]);

        void Pose(float seconds)
        {
            const float Stop = 9.2f;
            // The hero stays at x 400 and the street moves past him; the limit halts it when he
            // stops to cheer.
            float way = Math.Min(seconds, Stop) * Speed;
            bool runs = seconds < Stop;
            hero.Mood = runs ? HeroMood.Runs : HeroMood.Cheers;
            street.View = way / 1500;
            night.Tint = Palette.Night.Fade(0.72f - (0.4f * Share(seconds, 1, Stop)));
            for (int i = 0; i < lamps.Length; i++)
            {
                float x = 620 + (i * Gap) - way;
                // The range runs backwards because lamps come from the right: 0 at 440, 0.5 at
                // 410, 1 at 380. The seventh lamp reaches 380 just as he stops, so it is fully
                // lit.
                float lit = Share(x, 440, 380);
                lamps[i].FrameIndex = lit > 0 ? 1 : 0;
                lamps[i].Offset = Spot(x, 560);
                lamps[i].Scale = new Vector2(1, 1 + (0.05f * MathF.Sin(lit * MathF.PI)));
                lights[i].Offset = Spot(x, 400);
                lights[i].Tint = Palette.LanternLight.Fade(0.6f * lit);
            }
        }
    }

    /// <summary>
    /// Clipping matters, since scarf, lamps and curtains reach far beyond the edges.
    /// </summary>
    private static MovingPicture Scene(float duration, Action<float> pose, params ReadOnlySpan<Element?> content) =>
        new(duration, pose) { Width = Size.X, Height = Size.Y, Clips = true, Content = content };

    private static Image Backdrop(string name) => new("Posters/" + name) { Width = Size.X, Height = Size.Y };

    /// <summary>
    /// The folder in the name decides where the feet are. Snip, of size 470 with feet at 852, gets
    /// his middle at 852 - 470 * 0.453, about 639. Code that moves a boss with Feet must pass 0.453
    /// itself, as Laundry does.
    /// </summary>
    private static Image Standing(string picture, float size, float x, float y) =>
        new(picture, size) { Offset = Feet(x, y, size, picture.StartsWith("Bosses", StringComparison.Ordinal) ? 0.453f : 0.42f) };

    /// <summary>Where the middle of a figure is whose feet are at a place of the scene.</summary>
    /// <param name="ground">How far below the middle its picture has them, as a share of its size.</param>
    private static Vector2 Feet(float x, float y, float size, float ground = 0.42f) => Spot(x, y - (size * ground));

    /// <summary>A place of the scene, counted from its upper left corner.</summary>
    private static Vector2 Spot(float x, float y) => new Vector2(x, y) - (Size / 2);
}
