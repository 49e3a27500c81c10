/*
 * Starts a night directly, as developers do, without passing through the lobby. StarterGame begins
 * the game and goes straight to the gardens, where a weapon has to be picked before the tests win
 * or lose the night. Coming back leads to the starter scene, from which another night can be
 * chosen.
 */
using Brightloom.Vantra.App;
using Brightloom.Vantra.Battle.Rules.Episodes;
using Brightloom.Vantra.Battle.Rules.Skills;
using Brightloom.Vantra.Flow;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Tools.Screens;

namespace Brightloom.Vantra.Tests.Tools;

public class StarterTests
{
    [Fact]
    public void A_night_starts_without_the_lobby_with_any_weapon_and_once_won_leads_back_to_the_choice()
    {
        using var game = new StarterGame();
        game.PlayUntil(() => game.Scenes.Contains("episode.gardens"));
        game.PlayUntil(() => game.Shows("Thimble Popper"));
        game.Play(1);
        game.Tap("Thimble Popper");
        game.PlayUntil(() => game.Resolve<IGameStageDirector>().Time > 3);
        Assert.Equal([new Skill(SkillTypes.Pistol, 1)], game.Resolve<PlayerSkills>().Owned);

        // Winding past any possible end wins the night without playing it.
        game.Resolve<IGameStageDirector>().RewindTo(float.MaxValue);
        game.PlayUntil(() => game.Shows("Back to town"));
        game.Tap("Back to town");
        game.PlayUntil(() => game.Scenes.Contains(SceneNames.Starter));
        game.Play(2);
        game.Tap("The Old Workshop");
        game.PlayUntil(() => game.Scenes.Contains("episode.workshop"));
    }

    [Fact]
    public void Who_falls_there_pays_nothing_to_come_back()
    {
        using var game = new StarterGame();
        game.PlayUntil(() => game.Shows("Thimble Popper"));
        // The coins are there so that a charge would show: all 10 must be left after the fall.
        game.Resolve<IWallet>().Add(CurrencyExt.Of<RevivalCoin>(10), ResourceOrigin.Free);
        game.Play(1);
        game.Tap("Thimble Popper");
        game.PlayUntil(() => game.Resolve<IGameStageDirector>().Time > 1);

        game.Fall();
        game.PlayUntil(() => game.Shows("Back to town"));
        Assert.Equal(10, game.Resolve<IWallet>().GetAmountOf<RevivalCoin>());
    }

    /// <summary>
    /// Hands the base class its own way to start, so the launcher and tutorial options of the usual
    /// constructor play no part.
    /// </summary>
    private sealed class StarterGame() : TestGame(null, loop =>
    {
        Assert.True(GameStart.Begin(loop));
        DeveloperScreens.PlayStage(loop, "gardens");
    });
}
