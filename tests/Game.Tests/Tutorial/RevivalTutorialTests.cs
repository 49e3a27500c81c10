/*
 * Lets a player who owns one revival coin fall in battle, takes one of the ways out that the
 * tutorial points at, and checks that the tutorial is over and what became of the coin.
 */
using Brightloom.Framework.Tutorial;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Style.Look;
using Keystave;

namespace Brightloom.Vantra.Tests.Tutorial;

public class RevivalTutorialTests
{
    [Theory]
    [InlineData("revival_continue", 0, 0)]
    [InlineData("revival_continue", 1, 1)]
    [InlineData("revival_close", 0, 1)]
    public void Who_falls_for_the_first_time_is_shown_how_a_coin_brings_the_hero_back_and_may_do_as_they_like(string way, int which, int coinsLeft)
    {
        using var game = new TestGame();
        game.WaitForLobby();
        game.Win();
        // Tutorials are switched on only after the win, so none can get in its way.
        game.Resolve<IFeatureSet>().GetFeature<TutorialFeature>()!.SetSuspendedTo(false);
        Assert.Equal(1, game.Resolve<IWallet>().GetAmountOf<RevivalCoin>());

        game.Fight();
        game.Fall();
        game.PlayUntil(() => game.Loop.Scenes.First<FingerPointingWindow>() is { IsOpened: true });

        // Two anchors share the id "revival_continue": index 0 spends the coin, index 1 keeps it,
        // as does "revival_close".
        game.Tap((ActionButton)game.Loop.Scenes.All<TutorialAnchor>().FindAll(anchor => anchor.Id == way)[which].Button);
        game.Play(1);
        Assert.Null(game.Loop.Scenes.First<FingerPointingWindow>());
        Assert.False(game.Resolve<ITutor>().HasAnyTutorialRunning());
        Assert.Equal(coinsLeft, game.Resolve<IWallet>().GetAmountOf<RevivalCoin>());
    }
}
