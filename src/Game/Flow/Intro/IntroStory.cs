/*
 * Builds the five shots of the opening tale, 26.5 seconds in all, in the order in which they are
 * played. A shot's method makes its pictures once, and its local Pose works out place, size and
 * colour afresh from the seconds since the shot began. Nothing is carried from one call to the
 * next, so a Pose may skip or repeat times. Backdrop and Yarn give the shots a common picture size
 * and thread colours.
 */
using System.Numerics;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Motion;
using static Brightloom.Vantra.Style.Look.MovingPicture;

namespace Brightloom.Vantra.Flow.Intro;

/// <summary>How the Great Loom tore, in five pictures.</summary>
internal static class IntroStory
{
    public static StoryShot[] Tell() => [Town(), Weaving(), Tearing(), Waking(), Lamplighter()];

    private static StoryShot Town()
    {
        var town = new Town(new Town.Place("Lobby/loom", Palette.LanternLight))
        {
            Width = 1280,
            Height = 1820,
            Anchor = At.Bottom,
            Pivot = At.Bottom,
            Offset = new Vector2(0, 190),
        };
        return new StoryShot("intro.1", 5, Pose, town);

        void Pose(float seconds)
        {
            // Glides from -0.9 to 0 and rests there from 4.5 s, while the slow approach below goes
            // on until 5 s.
            town.View = -0.9f * (1 - Ease.InOutQuad.At(Share(seconds, 0, 4.5f)));
            town.Scale = new Vector2(0.76f + (0.05f * Share(seconds, 2, 5)));
        }
    }

    private static StoryShot Weaving()
    {
        Image loom = Backdrop("Intro/loom");
        var light = new Image("Effects/glow", 900) { Offset = new Vector2(0, -130) };
        var shuttle = new Image("Ui/yarn@2", 170);
        return new StoryShot("intro.2", 5, Pose, loom, light, shuttle);

        void Pose(float seconds)
        {
            float swing = MathF.Sin(seconds * 2.4f);
            loom.Scale = new Vector2(1.16f - (0.03f * seconds));
            light.Tint = Color.Hex("#FFE9A8").Fade(0.35f + (0.15f * MathF.Sin(seconds * 5)));
            // The cosine runs at twice the pace of swing, so there and back follow one arc: -30 in
            // the middle and 50 at both ends, where a larger y is lower.
            shuttle.Offset = new Vector2(swing * 380, 10 - (40 * MathF.Cos(seconds * 4.8f)));
            shuttle.Rotation = swing * 330;
        }
    }

    private static StoryShot Tearing()
    {
        const float Moment = 1.2f;
        Image whole = Backdrop("Intro/loom");
        Image torn = Backdrop("Intro/torn");
        var flash = new Image("Effects/glow", 2600);
        Image[] curls = Many(14, _ => new Image("Effects/thread-curl", 110));
        return new StoryShot("intro.3", 5, Pose, [whole, torn, .. curls, flash]);

        void Pose(float seconds)
        {
            float after = seconds - Moment;
            whole.Active = after < 0;
            torn.Active = after >= 0;

            // It trembles more and more, and calms down slowly when it has happened.
            float tremble = after < 0 ? 10 * seconds : 34 * MathF.Exp(-after * 2.2f);
            // The reach grows to 12 just before the tear, leaps to 34 at it and is down to about
            // 3.8 a second later. Both pictures get the same shake, so the swap adds no jump of
            // its own.
            var shake = new Vector2(MathF.Sin(seconds * 61), MathF.Cos(seconds * 47)) * tremble;
            whole.Offset = shake;
            torn.Offset = shake;
            torn.Scale = new Vector2(1.06f + (0.02f * Math.Max(after, 0)));
            flash.Tint = Color.White.Fade(after < 0 ? 0 : MathF.Exp(-after * 3.5f));
            for (int i = 0; i < curls.Length; i++)
            {
                float way = Math.Max(after, 0);
                float speed = 260 + (i * 53 % 240);
                // Steps of 2.4 radians, about 137 degrees, throw neighbours to far sides; with
                // speeds from 260 to 497 they don't form a ring.
                float angle = i * 2.4f;
                curls[i].Active = after >= 0;
                curls[i].Tint = Yarn(i);
                // The squared part pulls down like gravity: 150 after one second, 600 after two.
                curls[i].Offset = new Vector2(MathF.Cos(angle) * speed * way, (MathF.Sin(angle) * speed * way) + (150 * way * way));
                curls[i].Rotation = way * ((i % 2 * 360) - 180);
                // Full until two seconds after the tear, gone at three.
                curls[i].Opacity = Math.Clamp(3 - way, 0, 1);
            }
        }
    }

    private static StoryShot Waking()
    {
        string[] kinds = ["round", "needles", "fat", "long", "round", "button-beetle"];
        Vector2[] places = [new(-120, 210), new(250, 260), new(40, 390), new(-330, 360), new(340, 430), new(-170, 480)];
        Image cellar = Backdrop("Intro/cellar");
        Image[] frays = Many(kinds.Length, i => new Image($"Creeps/{kinds[i]}@2", 220 + (i * 37 % 60)) { Pivot = At.Bottom });
        return new StoryShot("intro.4", 5.5f, Pose, [cellar, .. frays]);

        void Pose(float seconds)
        {
            cellar.Scale = new Vector2(1.02f + (0.02f * seconds));
            for (int i = 0; i < frays.Length; i++)
            {
                // Every fray has its own clock, negative until its turn: the first starts at 0.4
                // s, the sixth at 2.65 s. The clamps below keep hop and frame at 0 before that.
                float age = seconds - 0.4f - (i * 0.45f);
                float hop = MathF.Abs(MathF.Sin(Math.Max(age, 0) * 4.2f));
                frays[i].Active = age > 0;
                frays[i].FrameIndex = (int)(Math.Max(age, 0) * 9);
                frays[i].Scale = new Vector2((places[i].X > 0 ? -1 : 1) * Grown(age), Grown(age));
                frays[i].Offset = places[i] - new Vector2(0, 46 * hop);
            }
        }
    }

    private static StoryShot Lamplighter()
    {
        var night = new Town { Width = 1280, Height = 1600, Anchor = At.Bottom, Scale = new Vector2(0.78f), Pivot = At.Bottom, Offset = new Vector2(0, 90) };
        var darkness = new Image("Ui/solid") { Width = Length.Fill, Height = Length.Fill, Stretches = true };
        var light = new Image("Effects/glow", 1100) { Offset = new Vector2(90, 300) };
        var hero = new HeroFigure(440) { Offset = new Vector2(0, 210) };
        return new StoryShot("intro.5", 6, Pose, night, darkness, light, hero);

        void Pose(float seconds)
        {
            float lit = Ease.OutQuad.At(Share(seconds, 1, 3.5f));
            // Stops at 0.44 rather than 0, so it is still night when the light is strongest.
            darkness.Tint = Palette.Night.Fade(0.86f - (0.42f * lit));
            light.Scale = new Vector2(0.3f + (1.1f * lit));
            light.Tint = Palette.LanternLight.Fade(0.3f + (0.4f * lit));
            hero.Opacity = 0.35f + (0.65f * lit);
            hero.Scale = new Vector2(0.94f + (0.1f * lit));
        }
    }

    /// <summary>
    /// Larger than the 980 by 1200 frame of StoryFilm: if centred, the 40 units to spare at either
    /// side cover a shake of at most 34.
    /// </summary>
    private static Image Backdrop(string picture) => new(picture) { Width = 1060, Height = 1303 };

    private static Color Yarn(int i) => Color.Hex((i % 4) switch { 0 => "#F2545B", 1 => "#FFC93C", 2 => "#39C6B3", _ => "#B04BD8" });
}
