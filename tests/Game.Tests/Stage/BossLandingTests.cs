/*
 * Plays every night of Nights.All and checks that a boss's landing stays in view while the hero
 * runs away from it. The theory opens one NightGame per night and calls FleeFromBoss for each
 * boss, window size and flight. Each call rewinds that same game to just before the boss, so the
 * order matters: rewind, wait for the mark, hold the keys, look at each frame, let the keys go.
 * What was hidden is gathered in a list, so a failing night names all its bad combinations at
 * once.
 */
using System.Numerics;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Entities;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Input;
using Brightloom.Engine.Transforms;
using Brightloom.Vantra.App;
using Brightloom.Vantra.Battle.Content;
using Brightloom.Vantra.Battle.Rules.Characters;
using Brightloom.Vantra.Battle.Rules.Damage;
using Brightloom.Vantra.Battle.Rules.Episodes;
using Brightloom.Vantra.Battle.Rules.Waves;
using Brightloom.Vantra.Battle.Show.Feedback;
using Brightloom.Vantra.Battle.Show.Looks;
using Brightloom.Vantra.Tools.Screens;

namespace Brightloom.Vantra.Tests.Stage;

public sealed class BossLandingTests
{
    /// <summary>Since the mark: when the picture has turned to it, when the boss's bar has filled, and when all is as usual again.</summary>
    private const float Turned = 0.75f, Met = BossWaveBehaviour.SecondsToBoss + BossArrival.FallSeconds + BossHealthBar.SecondsToFill, Over = 5;

    /// <summary>
    /// One upright and one wide window, since the room above and beside the hero differs between
    /// them.
    /// </summary>
    private static readonly Vector2[] Windows = [new(360, 640), new(1280, 720)];

    private static readonly Key[][] Flights = [[Key.Down], [Key.Down, Key.Right]];

    /// <summary>
    /// The prefix is cut off by its length alone, so each land's name has to begin with
    /// LevelPrefix. What remains is the name that PlayStage takes.
    /// </summary>
    public static TheoryData<string> AllNights => [.. Nights.All.Select(night => night.Land.Name[StageMultiConfigExtensions.LevelPrefix.Length..])];

    [Theory]
    [MemberData(nameof(AllNights))]
    public void Whoever_flees_from_a_boss_sees_his_mark_and_all_of_him_until_his_bar_is_full(string night)
    {
        using var game = new NightGame(night);
        var hidden = new List<string>();
        foreach (float boss in game.Bosses)
        {
            foreach (Vector2 window in Windows)
            {
                foreach (Key[] flight in Flights)
                {
                    game.Loop.Screen.Resize(window);
                    if (game.FleeFromBoss(boss, flight) is { } what)
                    {
                        hidden.Add($"Boss at {boss:0} s, {window.X}x{window.Y}, {string.Join("+", flight)}: {what}");
                    }
                }
            }
        }

        // A night without bosses would skip the loops and leave the list empty, and the test would
        // pass without having looked at anything.
        Assert.NotEmpty(game.Bosses);
        Assert.Empty(hidden);
    }

    private sealed class NightGame : TestGame
    {
        private readonly World world;
        private readonly Camera camera;
        private readonly Query bosses;

        public NightGame(string night)
            : base(null, loop =>
            {
                GameStart.Begin(loop);
                DeveloperScreens.PlayStage(loop, night);
            })
        {
            PlayUntil(() => Shows("Thimble Popper"));
            Play(1);
            Tap("Thimble Popper");
            // The stage's clock has to run before the fields below are filled.
            PlayUntil(() => Resolve<IGameStageDirector>().Time > 1);
            world = Resolve<World>();
            camera = Resolve<Camera>();
            // Takes in marks as well as bosses, so the same check covers the mark first and then
            // whoever lands on it. IsSeen reads both Appearance and WorldTransform.
            bosses = world.With<Appearance, WorldTransform>().WithAny<BossTag, BossMarker>();
            Bosses = [.. Resolve<IWavesHandler>().GetAllClips().Where(clip => clip.Playable is BossWaveBehaviour).Select(clip => clip.Start).Distinct()];
        }

        public IReadOnlyList<float> Bosses { get; }

        private Entity Hero => world.Of<PlayerTag>().Only();

        /// <returns>Who wasn't seen, and when.</returns>
        public string? FleeFromBoss(float start, Key[] flight)
        {
            Resolve<IGameStageDirector>().RewindTo(start - 0.5f);
            // A mark left over from the flight before would end the wait for BossMarker at once,
            // so the world is cleaned first.
            world.Systems.Get<RewindCleanUpDebugSystem>().Activate();
            // Being hit on the way must not end the run before the last frame is checked.
            world.Of<HitPoints>()[Hero] = new HitPoints(float.MaxValue);
            Loop.Step();
            PlayUntil(() => world.Of<BossMarker>().Count > 0);
            Array.ForEach(flight, Loop.Input.KeyDown);
            Play(Turned);
            string? hidden = null;
            // Counts from the mark, of which the first 0.75 s have just been played unchecked. The
            // hero must be seen for the whole span up to 5 s, bosses and marks only until Met.
            for (double seconds = Turned; seconds < Over && hidden is null; seconds += FrameClock.StepSeconds)
            {
                Loop.Step();
                hidden = !IsSeen(Hero) ? $"the hero after {seconds:0.00} s"
                    : seconds < Met && !AreBossesSeen() ? $"the boss after {seconds:0.00} s"
                    : null;
            }

            // The game is used again for the next flight, which would otherwise start with these
            // keys still held.
            Array.ForEach(flight, Loop.Input.KeyUp);
            return hidden;
        }

        private bool AreBossesSeen()
        {
            int count = 0;
            foreach (EntityRow boss in bosses)
            {
                count++;
                if (!IsSeen(boss))
                {
                    return false;
                }
            }

            // With neither mark nor boss in the world the answer is no, so a gap between the two
            // counts as hidden.
            return count > 0;
        }

        /// <summary>His whole picture is in the window and below the health bar.</summary>
        private bool IsSeen(Entity who)
        {
            // The bar is measured in canvas units. Times the density it is in pixels, like the
            // screen points it is compared with.
            float top = Loop.Scenes.First<BossHealthBar>()!.BoundsOnCanvas().Bottom * Loop.Screen.Density;
            Appearance look = world.Of<Appearance>()[who];
            Vector2 middle = camera.ToScreen(world.Of<WorldTransform>()[who].Point + new Vector2(0, look.Raise));
            // With a size of 2 and 40 pixels per unit, half is 40, so a middle at (100, 200) spans
            // 60 to 140 across and 160 to 240 down.
            Vector2 half = new(look.Size / 2 * camera.PixelsPerUnit), low = middle - half, high = middle + half;
            return low.X >= 0 && low.Y >= top && high.X <= Loop.Screen.Pixels.X && high.Y <= Loop.Screen.Pixels.Y;
        }
    }
}
