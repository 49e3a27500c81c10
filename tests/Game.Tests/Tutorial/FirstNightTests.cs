/*
 * Plays a new player's first night up to a chosen moment and checks what that player finds at the
 * next start. PlayUntil with an end name is the shared script: film, pause, first steps, fight,
 * then a fall, a win or the way home, with an early return at the named moment. The platform in
 * the device field carries the saved state from one game to the next, and the earlier game is
 * disposed before its successor opens. AssertRewarded then checks the weapon and the coins that
 * the night leaves behind.
 */
using Brightloom.Engine.Entities;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Input;
using Brightloom.Engine.Resources;
using Brightloom.Engine.Scenes;
using Brightloom.Engine.Ui;
using Brightloom.Framework.Tutorial;
using Brightloom.Vantra.Battle.Rules.Damage;
using Brightloom.Vantra.Battle.Rules.Episodes;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Battle.Show.Feedback;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Flow;
using Brightloom.Vantra.Flow.Intro;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Equipment;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Stage;
using Brightloom.Vantra.Style.Look;
using Brightloom.Vantra.Tests.Saves;
using Brightloom.Vantra.Tutorial.FirstNight;

namespace Brightloom.Vantra.Tests.Tutorial;

public class FirstNightTests
{
    /// <summary>The lantern before the film fades.</summary>
    private const double SecondsToUncover = 0.5;
    private readonly Platform device = Platform.Headless();

    // Wherever a new player stops, the next start opens the lobby, with the reward and without the first night.
    [Theory]
    [InlineData("film")]
    [InlineData("run")]
    [InlineData("fight")]
    [InlineData("fall")]
    [InlineData("win")]
    [InlineData("go home")]
    public void A_new_player_gets_through_the_first_night_however_it_ends(string end)
    {
        // The block ends the first game before the next one opens on the same device, as a real
        // restart would.
        using (var game = new TestGame(device, withTutorials: true))
        {
            PlayUntil(game, end);
        }

        using var next = new TestGame(device, withTutorials: true);
        next.WaitForLobby();

        AssertRewarded(next);
        // The night must leave no trace in the progress: even after "win" the last opened episode
        // is number 1 and there is no best time.
        Assert.Equal((1, TimeSpan.Zero), (next.Resolve<ICurrentEpisodeProvider>().LastOpenedEpisode.Number, next.Resolve<IBestStageTimeProvider>().CurrentStageBestTime));
    }

    [Fact]
    public void Who_is_cut_off_at_any_moment_gets_the_first_night_or_if_it_had_begun_its_reward()
    {
        List<UserFolder> moments;
        int before;
        using (var game = new TestGame(device, withTutorials: true))
        {
            game.PlayUntil(() => game.Scenes.Contains(SceneNames.AppEnvironment));
            // The list goes on growing while the game plays, which is why its count can be taken
            // in the middle. Each entry is a folder from which a game can be started as if it had
            // been cut off there.
            moments = new WatchedDisk(game, device.Folder).Moments;
            game.PlayUntil(() => game.Loop.Scenes.First<IntroVideoWindow>() is not null);
            // Counts the moments saved before the film's window exists; only starts from these may
            // still show the film.
            before = moments.Count;
            PlayUntil(game, "win");
        }

        int nights = 0;
        foreach (UserFolder moment in moments)
        {
            // Who leaves during the film, or goes no further than the lobby, has still played no night.
            bool hadBegun = false;
            // Three starts in a row share one folder. From a moment before the film, the first
            // start shows it and adds one to nights, and the second and third must find the
            // reward. From a later moment all three must find the reward and add nothing. So
            // nights ends up equal to before.
            for (int start = 0; start < 3; start++)
            {
                using var next = new TestGame(device with { Folder = moment }, withTutorials: true);
                next.PlayUntil(() => IsFilmShown(next) || next.Shows("Fight!"));
                if (IsFilmShown(next))
                {
                    // Once the film has played this long the night counts as begun, and the next
                    // start from this folder must not show it again.
                    next.Play(SecondsToUncover);
                    Assert.False(hadBegun);
                    nights++;
                }
                else
                {
                    AssertRewarded(next);
                }

                hadBegun = true;
            }
        }

        // Whoever leaves before the film begins misses nothing of it.
        Assert.Equal(before, nights);
    }

    [Fact]
    public void A_hint_steps_back_while_somebody_is_announced()
    {
        using var game = new TestGame(device, withTutorials: true);
        PlayUntil(game, "fight");
        game.Play(1);
        Assert.Equal(["Gather the beads!"], Ribbons());

        // The announcement is set by hand, so no wave has to be played. The hint must vanish while
        // it stands and return once it is null.
        game.Resolve<WaveAnnouncements>().Current = new Announcement("rush", "announce.rush", "round");
        game.Play(1);
        Assert.Equal(["Here comes a whole swarm!"], Ribbons());

        game.Resolve<WaveAnnouncements>().Current = null;
        game.Play(1);
        Assert.Equal(["Gather the beads!"], Ribbons());

        IEnumerable<string> Ribbons() => game.Loop.Scenes.All<Header>().Where(IsSeen).Select(ribbon => ribbon.Text);

        // Climbs to the root: one element with opacity 0 on the way hides the ribbon, while parts
        // that are no elements hide nothing.
        static bool IsSeen(SceneObject part) => part is not Element { Opacity: 0 } && (part.Parent is null || IsSeen(part.Parent));
    }

    [Fact]
    public void Who_finds_no_first_night_is_in_the_lobby_instead()
    {
        using var game = new TestGame(device, withTutorials: true);
        // The assertion throws as soon as a scene of this name is about to be built, so the lobby
        // must be reached without that scene.
        game.Loop.Scenes.Building += scene => Assert.NotEqual("episode.lamp", scene);

        game.WaitForLobby();
        game.Play(2);

        Assert.Equal([SceneNames.AppEnvironment, SceneNames.Lobby], game.Scenes);
        Assert.False(game.Resolve<ITutor>().HasTutorialRunning(TutorialEpisode.Name));
    }

    /// <summary>
    /// The window must be open, not just present; the count in the test of cut-off players asks for
    /// presence alone.
    /// </summary>
    private static bool IsFilmShown(TestGame game) => game.Loop.Scenes.First<IntroVideoWindow>() is { IsOpened: true };

    private static void AssertRewarded(TestGame game)
    {
        game.Play(1);
        Assert.Contains(game.Resolve<IInventory>().Items, item => item.Id == "norm.wp.001");
        // The exact amount also catches a reward that is paid again at a later start.
        Assert.Equal(100, game.Resolve<IWallet>().GetAmountOf<SoftCurrency>());
    }

    /// <summary>
    /// "film" stops while the film is on, "run" before the first movement and "fight" when the
    /// second step opens. The other three names end the night and go on to the lobby.
    /// </summary>
    private static void PlayUntil(TestGame game, string end)
    {
        game.PlayUntil(() => IsFilmShown(game));
        game.Play(SecondsToUncover);
        if (end == "film")
        {
            return;
        }

        game.PlayUntil(() => game.Shows("Skip"));
        game.Tap("Skip");
        game.PlayUntil(() => game.Loop.Scenes.First<TutorialStep1Window>() is not null);
        game.Play(0.5);
        game.Press(Key.Escape);
        game.PlayUntil(() => game.Resolve<IGamePause>().IsPaused);
        game.Play(0.5);
        game.Press(Key.Escape);
        // The first Escape paused the game and the second closed the pause. For the next five
        // seconds, ten times 0.5, the stage clock and the number of shots must stay at 0, since
        // the player has not moved yet.
        for (int i = 0; i < 10; i++)
        {
            game.Play(0.5);
            Assert.Equal((0, 0), (game.Resolve<IGameStageDirector>().Time, game.Resolve<World>().Of<MainWeaponShotTag>().Count));
        }

        Assert.Null(game.Loop.Scenes.First<GoldCounter>());
        if (end == "run")
        {
            return;
        }

        // The key is held until the second step opens, because moving is what completes the first,
        // and then released so that the hero does not walk on.
        game.Loop.Input.KeyDown(Key.D);
        game.PlayUntil(() => game.Loop.Scenes.First<TutorialStep2Window>() is not null);
        game.Loop.Input.KeyUp(Key.D);
        switch (end)
        {
            case "fight":
                return;
            case "fall":
                game.Fall();
                break;
            case "win":
                game.Resolve<IStageFlow>().CompleteStage();
                break;
            case "go home":
                game.GoHome();
                break;
        }

        // A fall or a win ends on a screen that is left by its button; going home leads to the
        // lobby without it.
        if (end != "go home")
        {
            game.PlayUntil(() => game.Shows("Back to town"));

            // Nobody reads at once that they have lost and won.
            game.Play(1);
            Assert.Null(game.Loop.Scenes.First<DefeatPopUp>());
            game.Tap("Back to town");
        }

        game.WaitForLobby();
        // The coins must be there in the same session already, not only after the next start.
        Assert.Equal(100, game.Resolve<IWallet>().GetAmountOf<SoftCurrency>());
    }
}
