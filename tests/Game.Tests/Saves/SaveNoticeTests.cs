/*
 * Checks that the news of a failed save holds up what it interrupts: the intro film, a fight, a
 * defeat or the gold brought home. Each test brings the game to such a moment, calls Tell, plays
 * SecondsToRead with the news open, and calls Read to dismiss it. Then it looks whether the
 * interrupted thing still stands where it was or goes on from there.
 */
using Brightloom.Framework.Localization;
using Brightloom.Framework.Tutorial;
using Brightloom.Vantra.Battle.Rules.Episodes;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Flow;
using Brightloom.Vantra.Flow.Intro;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Stage;
using Keystave.Saves;

namespace Brightloom.Vantra.Tests.Saves;

/// <summary>A full disk is told whenever it happens. Nothing goes on unseen beneath the news, and all of it goes on after.</summary>
public sealed class SaveNoticeTests
{
    /// <summary>
    /// Outlasts the film, whose Skip button is gone about 31 seconds after the news is read, so a
    /// film that ran on underneath would be over by then.
    /// </summary>
    private const double SecondsToRead = 40;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_film_waits_for_its_viewer(bool hasBegun)
    {
        using var game = new TestGame(withTutorials: true);
        game.PlayUntil(() => game.Scenes.Contains(SceneNames.AppEnvironment));
        // The news comes either over the opened film or as soon as a tutorial runs, without
        // waiting for the film's window.
        game.PlayUntil(() => hasBegun ? game.Loop.Scenes.First<IntroVideoWindow>() is { IsOpened: true } : game.Resolve<ITutor>().HasAnyTutorialRunning());
        Tell(game);
        game.Play(SecondsToRead);
        Read(game);

        Assert.True(game.Loop.Scenes.First<IntroVideoWindow>() is { IsOpened: true });
        game.Play(15);
        Assert.True(game.Shows("Skip"));
        game.Play(15);
        Assert.False(game.Shows("Skip"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_fight_waits_in_its_pause(bool hasBegun)
    {
        using var game = new TestGame();
        game.WaitForLobby();
        if (hasBegun)
        {
            game.Fight();
        }
        else
        {
            game.Tap("Fight!");
            game.PlayUntil(() => !game.Scenes.Contains(SceneNames.Lobby));
        }

        // A fight that has not begun has no time to read yet and must still stand at 0 after the
        // news.
        float time = hasBegun ? game.Resolve<IGameStageDirector>().Time : 0;
        Tell(game);
        game.Play(SecondsToRead);
        Read(game);
        var director = game.Resolve<IGameStageDirector>();
        Assert.Equal(time, director.Time, 0.1);

        // Reading the news leaves the fight in its pause. It takes this tap to move on, and 2
        // seconds of play then add 2 to its time.
        game.Tap("Keep fighting");
        game.Play(2);
        Assert.Equal(time + 2, director.Time, 0.5);
    }

    [Fact]
    public void The_fallen_hero_is_offered_his_revival_after_it()
    {
        using var game = new TestGame();
        game.WaitForLobby();
        game.Win();
        game.Fight();
        game.Fall();
        game.PlayUntil(() => game.Loop.Scenes.First<DefeatPopUp>() is not null);
        Tell(game);
        game.Play(SecondsToRead);
        Read(game);

        Assert.True(game.Resolve<IGamePause>().IsPaused);
        Assert.True(game.Loop.Scenes.First<RevivalWindow>() is { IsOpened: true });
    }

    [Fact]
    public void The_gold_of_a_night_flies_to_its_place_after_it()
    {
        using var game = new TestGame();
        game.WaitForLobby();
        game.Fight();
        game.Resolve<IStageFlow>().CompleteStage();
        game.PlayUntil(() => game.Shows("Back to town"));
        game.Tap("Back to town");
        Tell(game);
        game.WaitForLobby();
        // Taken with the news already up: the wallet must keep this amount while it is open, and
        // change once it is read and the rewards are seen.
        Amount gold = game.Resolve<IWallet>().GetAmountOf<SoftCurrency>();
        game.Play(SecondsToRead);
        Assert.Equal(gold, game.Resolve<IWallet>().GetAmountOf<SoftCurrency>());

        Read(game);
        game.SeeAll();
        Assert.NotEqual(gold, game.Resolve<IWallet>().GetAmountOf<SoftCurrency>());
    }

    /// <summary>
    /// Calls the listener directly, so no disk has to be full.
    /// </summary>
    private static void Tell(TestGame game) => game.Resolve<ISaveNoticeListener>().OnNotice(SaveNotice.CannotSave);

    private static void Read(TestGame game)
    {
        Assert.True(game.Shows("No room for more yarn"));
        game.Tap(Localize.Key("button.ok"));
        game.Play(1);
    }
}
