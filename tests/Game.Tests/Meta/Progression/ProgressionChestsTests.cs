/*
 * Checks which progression chests open for victories and survived time, that they are claimed in
 * order and only once, and what the window says when none are left. The first two tests load a
 * player into a TestLobby, send results to the tracker and claim through IProgressionChests. The
 * last one runs several games in turn on one shared Platform, so that the later ones find what the
 * first has saved.
 */
using Brightloom.Engine.Frame;
using Brightloom.Framework.Localization;
using Brightloom.Framework.UI;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Tools.Screens;
using Keystave.Commands;

namespace Brightloom.Vantra.Tests.Meta.Progression;

/// <summary>The bosses of the first night come after 2, 4 and 6 minutes, those of the second after 2.5, 5 and 7.5.</summary>
public sealed class ProgressionChestsTests
{
    /// <summary>
    /// A won night gives all three of its chests, hence 12 for four. In the night after it the
    /// survived time counts: 119 seconds are one too few, 120 open the first chest, and 300 open
    /// two in either of the first two nights.
    /// </summary>
    [Theory]
    [InlineData(0, 119, 0)]
    [InlineData(0, 120, 1)]
    [InlineData(0, 300, 2)]
    [InlineData(1, 0, 3)]
    [InlineData(1, 120, 4)]
    [InlineData(1, 300, 5)]
    [InlineData(4, 0, 12)]
    public void Chests_open_in_their_order_for_time_and_victories(int won, int seconds, int reached)
    {
        using var lobby = new TestLobby();
        lobby.Resolve<IExecutor>().LoadPlayer();
        IStagesProgressionTracker progress = lobby.Resolve<IStagesProgressionTracker>();
        for (int i = 0; i < won; i++)
        {
            progress.Track(BattleResult.Victory(0, 0, []));
        }

        // Counts for the night that the victories have led to, so its chests are added to those of
        // the nights already won.
        progress.Track(BattleResult.Defeat(seconds, 0, 0, []));
        IProgressionChests chests = lobby.Resolve<IProgressionChests>();

        Assert.Equal(reached, chests.AmountOfChestsToClaim);
        for (int i = 0; i < reached; i++)
        {
            Assert.Equal(i, chests.FirstUnclaimedChest!.Index);
            Assert.True(chests.TryToClaim());
        }

        Assert.False(chests.TryToClaim());
        Assert.Equal(0, chests.AmountOfChestsToClaim);
    }

    [Fact]
    public void Who_has_opened_all_chests_is_promised_none_in_a_night_that_is_not_there()
    {
        using var lobby = new TestLobby();
        lobby.Resolve<IExecutor>().LoadPlayer();
        for (int night = 0; night < lobby.Resolve<IStagesProgressionConfig>().TotalStages; night++)
        {
            lobby.Resolve<IStagesProgressionTracker>().Track(BattleResult.Victory(0, 0, []));
        }

        // The condition does the claiming; the loop ends when TryToClaim finds no chest left.
        while (lobby.Resolve<IProgressionChests>().TryToClaim())
        {
        }

        lobby.Resolve<IWindowBuilder>().Open<ProgressionChestsWindow>();
        Assert.True(lobby.Shows(Localize.Key("info.popup.moreEpisodes")));
    }

    [Fact]
    public void A_chest_that_was_just_opened_when_the_game_was_killed_gives_its_content_once()
    {
        Platform device = Platform.Headless();
        using (var game = new TestGame(device))
        {
            game.WaitForLobby();
            game.Resolve<IStagesProgressionTracker>().Track(BattleResult.Defeat(130, 0, 0, []));
            Assert.True(game.Resolve<IProgressionChests>().TryToClaim());
            // Ends the game a moment after the claim, while the opening is still to be shown, yet
            // long enough for the claim to reach the device.
            game.Play(0.05);
        }

        // The first start has to resume the interrupted opening, the second must come straight to
        // the lobby. Both expect 300 coins: fewer would mean that the content was lost, more that
        // it was given again.
        for (int start = 0; start < 2; start++)
        {
            using var game = new TestGame(device);
            game.PlayUntil(() => game.Shows(start == 0 ? "Tap to go on" : "Fight!"));
            game.Play(1);
            game.Press(Engine.Input.Key.Escape);
            game.Play(3);
            Assert.Equal(300, (int)game.Resolve<IWallet>().GetAmountOf<SoftCurrency>());
            Assert.Equal((1, 0), (game.Resolve<IProgressionChests>().FirstUnclaimedChest!.Index, game.Resolve<IProgressionChests>().AmountOfChestsToClaim));
        }
    }
}
