/*
 * Tells the end of the game in three pictures once the last stage has been won. OnStageExited
 * judges how a stage ended and, if it qualifies, opens EndingWindow, whose base class plays the
 * shots that EndingStory.Tell builds. A shot creates its pictures once and hands over a local Pose
 * function, which sets them from the second of the shot alone, so it may be called for any second.
 */
using System.Numerics;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Motion;
using Brightloom.Engine.Tasks;
using Brightloom.Framework;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Meta.Progression;
using static Brightloom.Vantra.Flow.Intro.IntroStory;
using static Brightloom.Vantra.Look.MovingPicture;

namespace Brightloom.Vantra.Flow.Intro;

/// <summary>Shows how it all ends.</summary>
internal sealed class EndingWindow(IApplicationFocusEventsEmitter focus, Waits waits)
    : StoryWindow<EndingWindow.Options>(EndingStory.Tell(), focus, waits)
{
    public sealed record Options : IWindowOptions<EndingWindow>;
}

/// <summary>Shows the ending to whoever has just won the last night for the first time.</summary>
internal sealed class EndingAfterLastNight(
    IStageSelector stages, IStagesProgressionConfig story, ICurrentEpisodeProvider progress, IWindowBuilder windows) : IStageEndPostProcessor
{
    /// <summary>
    /// The conditions run from left to right, so Stage, which can be null, isn't touched unless the
    /// player won. The last opened episode must be the final one too. The task ends when the window
    /// closes, so whoever awaits it is held back until then.
    /// </summary>
    public Task OnStageExited(StageEndReason reason) =>
        reason == StageEndReason.Win
        && stages.Stage!.Mode == BattleMode.Default
        && stages.Stage.Number == story.TotalStages
        && progress.LastOpenedEpisode.Number == story.TotalStages
            ? windows.Open(new EndingWindow.Options()).WaitForClosed()
            : Task.CompletedTask;
}

/// <summary>How the Great Loom became whole again, in three pictures that answer the <see cref="IntroStory"/>.</summary>
internal static class EndingStory
{
    public static StoryShot[] Tell() => [Mending(), FallingAsleep(), Town()];

    private static StoryShot Mending()
    {
        const float Moment = 2.4f;
        Image torn = Backdrop("Intro/torn");
        Image whole = Backdrop("Intro/loom");
        var light = new Image("Effects/glow", 1100) { Offset = new Vector2(0, -130) };
        var flash = new Image("Effects/glow", 2600);
        Image[] curls = Many(18, _ => new Image("Effects/thread-curl", 110));
        return new StoryShot("ending.1", 6, Pose, [torn, whole, light, .. curls, flash]);

        void Pose(float seconds)
        {
            float after = seconds - Moment;
            torn.Active = after < 0;
            whole.Active = after >= 0;
            whole.Scale = new Vector2(1.12f - (0.02f * Math.Max(after, 0)));
            light.Tint = Palette.LanternLight.Fade(after < 0 ? 0 : 0.5f + (0.15f * MathF.Sin(after * 3)));
            // Swells during the half second before the swap and fades from 1 after it, which hides
            // the change of pictures in the glare; a second later exp(-2.5) leaves about 0.08.
            flash.Tint = Color.White.Fade(after < 0 ? Ease.InQuad.At(Share(after, -0.5f, 0)) : MathF.Exp(-after * 2.5f));
            // Curl 0 sets out at 0 s and curl 17 at 0.85 s, yet they share the arrival at 2.3 s,
            // just before the swap hides them.
            for (int i = 0; i < curls.Length; i++)
            {
                // One after the other, from all around into the tear.
                float way = Ease.InQuad.At(Share(seconds, i * 0.05f, Moment - 0.1f));
                float angle = (i * 2.4f) + (way * 2);
                curls[i].Active = after < 0;
                curls[i].Tint = Yarn(i);
                curls[i].Offset = new Vector2(MathF.Cos(angle) * 620, MathF.Sin(angle) * 760) * (1 - way);
                curls[i].Rotation = way * ((i % 2 * 720) - 360);
            }
        }
    }

    private static StoryShot FallingAsleep()
    {
        string[] kinds = ["round", "needles", "fat", "long", "button-beetle"];
        // Matched with kinds by index, so both lists need the same length.
        Vector2[] places = [new(-150, 300), new(190, 270), new(20, 430), new(-330, 440), new(330, 450)];
        Image cellar = Backdrop("Intro/cellar");
        Image[] frays = Many(kinds.Length, i => new Image($"Creeps/{kinds[i]}@2", 220 + (i * 37 % 60)) { Pivot = At.Bottom });
        Image[] lights = Many(kinds.Length, _ => new Image("Effects/glow", 260));
        Label[] snores = [.. kinds.Select(_ => new Label("z", TextRoles.Heading))];
        return new StoryShot("ending.2", 7, Pose, [cellar, .. frays, .. lights, .. snores]);

        void Pose(float seconds)
        {
            cellar.Scale = new Vector2(1.08f - (0.01f * seconds));
            for (int i = 0; i < frays.Length; i++)
            {
                // Each hops more and more lazily, sinks down, and lets go of its light.
                float tired = Share(seconds, 0.4f + (i * 0.35f), 2.6f + (i * 0.35f));
                float breath = 0.03f * tired * MathF.Sin((seconds * 2.2f) + i);
                // The starts are staggered but the end is shared: light 0 leaves at 2.2 s, light 4
                // at 3.6 s, and both are gone at 5.4 s.
                float rise = Ease.InQuad.At(Share(seconds, 2.2f + (i * 0.35f), 5.4f));
                frays[i].FrameIndex = tired < 1 ? (int)(seconds * 9 * (1 - (0.7f * tired))) : 0;
                // The sign mirrors those right of the middle. Fully tired means 1.16 wide and 0.7
                // high, and breath takes from the width what it adds to the height.
                frays[i].Scale = new Vector2((places[i].X > 0 ? -1 : 1) * (1 + (0.16f * tired) - breath), 1 - (0.3f * tired) + breath);
                frays[i].Offset = places[i] - new Vector2(0, 46 * (1 - tired) * MathF.Abs(MathF.Sin(seconds * 4.2f)));
                lights[i].Tint = Palette.LanternLight.Fade(rise is > 0 and < 1 ? 0.9f : 0);
                lights[i].Offset = places[i] - new Vector2(40 * MathF.Sin((rise * 7) + i), 110 + (1000 * rise));
                // A phase from 0 to 1 that repeats after 1.6 s. At 5.8 s the first snorer has 2.4
                // / 1.6 = 1.5, so 0.5, where the sine below peaks; at both ends of the phase it is
                // nil, which hides the jump back.
                float snore = (Math.Max(0, seconds - 3.4f - (i * 0.3f)) / 1.6f) % 1;
                snores[i].Opacity = MathF.Sin(snore * MathF.PI);
                snores[i].Offset = places[i] + new Vector2(40 + (30 * snore), -150 - (110 * snore));
            }
        }
    }

    private static StoryShot Town()
    {
        var town = new Town { Width = 1280, Height = 1600, Anchor = At.Bottom, Scale = new Vector2(0.78f), Pivot = At.Bottom, Offset = new Vector2(0, 90) };
        var darkness = new Image("Ui/solid") { Width = Length.Fill, Height = Length.Fill, Stretches = true };
        var rays = new Image("Effects/rays", 1700) { Offset = new Vector2(0, 180) };
        var hero = new HeroFigure(440) { Mood = HeroMood.Cheers, Offset = new Vector2(0, 230) };
        return new StoryShot("ending.3", 8, Pose, town, darkness, rays, hero);

        void Pose(float seconds)
        {
            // Drives the dark from 0.8 down to 0, the rays up to 0.3 and the hero from 0.94 to
            // 1.02, so they change together.
            float lit = Ease.OutQuad.At(Share(seconds, 0.3f, 2));
            darkness.Tint = Palette.Night.Fade(0.8f * (1 - lit));
            rays.Tint = Palette.LanternLight.Fade(0.3f * lit);
            rays.Rotation = seconds * 9;
            hero.Scale = new Vector2(0.94f + (0.08f * lit));
        }
    }
}
