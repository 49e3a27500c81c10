/*
 * Sends a player through the lobby's tutorials by doing whatever they ask for, and checks what the
 * player owns afterwards. Prepare opens a game without tutorials on the shared device, either to
 * set up a saved state or to inspect the one that earlier games left. Follow carries out one
 * request and tells whether there was one; FollowAndStopEverywhere repeats it over many starts.
 * Each game continues from what the one before has saved, so the order of these calls is part of
 * every test.
 */
using Brightloom.Engine.Frame;
using Brightloom.Engine.Input;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Framework.Tutorial;
using Brightloom.Framework.UI;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Energy;
using Brightloom.Vantra.Meta.Equipment;
using Brightloom.Vantra.Meta.Equipment.Outfit;
using Brightloom.Vantra.Meta.Equipment.Rewards;
using Brightloom.Vantra.Meta.Features;
using Brightloom.Vantra.Meta.Gifts.RookieLogin;
using Brightloom.Vantra.Meta.Growth;
using Brightloom.Vantra.Meta.Lobby;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Meta.Rewards.Granting;
using Brightloom.Vantra.Meta.Rewards.Model;
using Brightloom.Vantra.Meta.Watch;

namespace Brightloom.Vantra.Tests.Tutorial;

public class LobbyTutorialTests
{
    private readonly Platform device = Platform.Headless();

    // The game may end after any tap: the next start begins the same tutorial anew, and nothing comes twice.
    [Fact]
    public void A_new_player_who_follows_the_finger_finds_their_way_wherever_they_stop()
    {
        // Even with nothing to add this call is needed, because Prepare also marks the first night
        // as past.
        Prepare(_ => { });
        FollowAndStopEverywhere();
        Prepare(game =>
        {
            Assert.Equal(55, game.Resolve<IEnergy>().CurrentValue);
            // The tutorials were broken off and begun anew over many starts, yet the upgrade must
            // have been bought exactly once.
            Assert.Equal(1, game.Resolve<IEvolvedStatsAmountProvider>().TotalUpgrades);
            Assert.Equal(0, game.Resolve<IWallet>().GetAmountOf<SoftCurrency>());
            // Recorded only after the checks above: the defeat moves the player on, so that the
            // second pass has new tutorials to follow.
            game.Resolve<IStagesProgressionTracker>().Track(BattleResult.Defeat(100, 0, 0, []));
        });
        FollowAndStopEverywhere();
        Prepare(game =>
        {
            Assert.Equal(50, game.Resolve<IEnergy>().CurrentValue);
            Assert.Equal(["norm.sh.001"], game.Resolve<IInventory>().Items.Select(item => item.Id));
            Assert.Equal(["norm.sh.001"], game.Resolve<IOutfit>().GetAll().Select(item => item.Id));
        });
    }

    [Fact]
    public void Who_has_played_long_before_there_were_tutorials_sees_them_once_and_keeps_what_they_have()
    {
        Prepare(game =>
        {
            // Three victories, for the nights 1 to 3.
            for (int night = 1; night < 4; night++)
            {
                game.Resolve<IStagesProgressionTracker>().Track(BattleResult.Victory(0, 0, []));
            }

            game.Resolve<IEvolvedStatsAmountProvider>().AddUpgrade();
            game.Resolve<IWallet>().Add(CurrencyExt.Of<SoftCurrency>(5000), ResourceOrigin.Free);
            game.Resolve<IRewarder>().GiveRewards(
                [new EquipmentReward("excl.sh.002"), new EquipmentReward("norm.wp.001")], RewardGivingOptions.Silent, new RewardsMetadata());
            game.Resolve<IOutfit>().PutOn(game.Resolve<IInventory>().Get("excl.sh.002")!);
        });
        FollowAndStopEverywhere();
        Prepare(game =>
        {
            Assert.Equal(1, game.Resolve<IEvolvedStatsAmountProvider>().TotalUpgrades);
            // The lower bound shows that the tutorials cost the player nothing on balance, the
            // upper one leaves room for what they give.
            Assert.InRange((int)game.Resolve<IWallet>().GetAmountOf<SoftCurrency>(), 5000, 10000);
            // The weapon from the rewards is owned but was not put on, and the tutorials must not
            // have changed that or replaced the better piece.
            Assert.Equal(["excl.sh.002"], game.Resolve<IOutfit>().GetAll().Select(item => item.Id));
        });
    }

    [Fact]
    public void A_tired_player_who_learns_of_the_extra_round_can_still_fight_afterwards()
    {
        Prepare(Win);
        FollowAndStopEverywhere();
        Prepare(game =>
        {
            Win(game);
            // Spends all but 11: from 60 it would take 49.
            game.Resolve<IEnergy>().TrySpend(game.Resolve<IEnergy>().CurrentValue - 11);
        });
        using var game = new TestGame(device, withTutorials: true);
        game.PlayUntil(() => game.Shows("Fight!"));
        int? left = null;
        game.Resolve<IQuickEarningsEventsEmitter>().QuickEarningsCollected += _ => left = game.Resolve<IEnergy>().CurrentValue;
        // Ends when the earnings are collected or when nothing is asked any more. In the second
        // case left stays null and the check below fails.
        while (left is null && Follow(game))
        {
        }

        // The value is read inside the event, so it is the energy at the moment of collecting,
        // before anything later can change it.
        Assert.Equal(5, left);

        static void Win(TestGame game) => game.Resolve<IStagesProgressionTracker>().Track(BattleResult.Victory(0, 0, []));
    }

    /// <summary>As after a trial, or when they looked around between two tutorials.</summary>
    [Fact]
    public void Who_is_elsewhere_in_the_lobby_is_led_to_the_new_places()
    {
        Prepare(game =>
        {
            game.Resolve<IStagesProgressionTracker>().Track(BattleResult.Victory(0, 0, []));
            game.Resolve<IStagesProgressionTracker>().Track(BattleResult.Victory(0, 0, []));
            game.Resolve<IInventory>().Add(game.Resolve<IEquipmentFactory>().Prepare("norm.wp.001", 1), AddingType.Reward);
            game.Resolve<IOutfit>().PutOn(game.Resolve<IInventory>().Items[0]);
        });
        using var game = new TestGame(device, withTutorials: true);
        game.PlayUntil(() => game.Shows("Fight!"));
        var tutorials = game.Resolve<ITutorialEventsEmitter>();
        // Holds the tutorials that have started and not yet finished: a start adds the id, a
        // finish removes it. An empty set at the end means that each one which began was also
        // completed.
        HashSet<string> failed = [];
        tutorials.TutorialStarted += tutorial =>
        {
            failed.Add(tutorial.Id);
            // Takes the player away from the target at the start of each tutorial: all lists,
            // hidden ones included, jump to their end and another tab opens. The tutorial has to
            // lead back from there.
            game.Loop.Scenes.All<ScrollView>(includeInactive: true).ForEach(view => view.ScrollTo(view.End, seconds: 0));
            game.Resolve<ILobbyTabsSwitcher>().SwitchTo(LobbyTabType.Trials);
        };
        tutorials.TutorialFinished += tutorial => failed.Remove(tutorial.Id);
        while (Follow(game))
        {
        }

        Assert.Empty(failed);
    }

    [Fact]
    public void Without_a_connection_the_watchman_is_there_unannounced_and_the_parcels_wait_for_their_announcement()
    {
        Prepare(game =>
        {
            game.Resolve<IStagesProgressionTracker>().Track(BattleResult.Victory(0, 0, []));
            game.Resolve<IStagesProgressionTracker>().Track(BattleResult.Victory(0, 0, []));
        });
        // Both visits use the same saved state. Offline the watchman is in the lobby right away
        // and no parcel comes; with a connection he is not there yet, and following the tutorials
        // brings the parcels.
        Assert.Equal((true, false), Visit(isConnected: false));
        Assert.Equal((false, true), Visit(isConnected: true));

        (bool IsWatchmanThere, bool HasParcel) Visit(bool isConnected)
        {
            using var game = new TestGame(device with { HasNetwork = () => isConnected }, withTutorials: true);
            game.PlayUntil(() => game.Shows("Fight!"));
            game.Play(0.5);
            // Read before the first call of Follow, so it tells what the lobby shows without any
            // help from the player.
            bool isWatchmanThere = game.Loop.Scenes.First<Watchman>() is not null;
            // Stops as soon as the gifts have reached a day. The limit of 12 is needed because
            // offline the day stays at 0, and the result of Follow is not used here.
            for (int i = 0; i < 12 && game.Resolve<IRookieLoginGifts>().CurrentDay == 0; i++)
            {
                Follow(game);
            }

            return (isWatchmanThere, game.Resolve<IRookieLoginGifts>().HasRewardsToClaim);
        }
    }

    [Fact]
    public void A_place_that_a_won_night_opens_is_not_seen_before_it_is_announced()
    {
        Prepare(_ => { });
        using var game = new TestGame(device, withTutorials: true);
        game.PlayUntil(() => game.Shows("Fight!"));
        game.Resolve<IStagesProgressionTracker>().Track(BattleResult.Victory(0, 0, []));
        game.Resolve<IStagesProgressionTracker>().Track(BattleResult.Victory(0, 0, []));
        // Just long enough for the lobby to react to the victories, but too short for an
        // announcement to be played.
        game.Play(0.05);

        Assert.True(game.Resolve<IMetaFeatureSet>().IsUnlocked("watch"));
        // The place is unlocked and its one view exists, but it must still be inactive.
        Assert.False(Assert.Single(game.Loop.Scenes.FindViewsOf("watch")).Object.Active);
    }

    /// <summary>
    /// Used for checks as well as for changes: the callback sees the lobby of a running game.
    /// Another second is played after it, so that its changes can take effect before the game is
    /// disposed.
    /// </summary>
    private void Prepare(Action<TestGame> prepare)
    {
        using var game = new TestGame(device);
        game.WaitForLobby();
        game.Play(0.5);

        // The first night is behind them.
        ((ProgressionStatistics)game.Resolve<IProgressionStatisticsHolder>()).OnStageStarting();
        prepare(game);
        game.Play(1);
    }

    /// <summary>Ends the game after the first thing that the tutorials ask for, the next one after the second, until nothing is left.</summary>
    private void FollowAndStopEverywhere()
    {
        int done;
        int steps = 0;
        do
        {
            // The limit turns a tutorial that never ends into a failure at the 41st start instead
            // of an endless loop.
            Assert.InRange(++steps, 1, 40);
            using var game = new TestGame(device, withTutorials: true);
            game.WaitForLobby();
            // Count draws the calls of Follow one by one, and TakeWhile stops at the first false.
            // If the third start finds only two requests, done is 2 while steps is 3, and the loop
            // ends. If it finds three, a fourth start follows.
            done = Enumerable.Range(0, steps).TakeWhile(_ => Follow(game)).Count();
        }
        while (done == steps);
    }

    /// <summary>False when nothing wants the player any more.</summary>
    private static bool Follow(TestGame game)
    {
        var windows = game.Resolve<ICurrentWindowsChecker>();
        // Gives the next tutorial time to begin. While a blocking window is open a tap would be
        // lost, so that is waited out before looking for the finger.
        game.Play(1.5);
        game.PlayUntil(() => !windows.IsOpened<BlockInteractionWindow>());
        game.Play(0.5);
        if (game.Loop.Scenes.First<TutorialFocusWindow>() is { } focus)
        {
            game.Tap(focus.Object.FindBelow<Dimmer>()[0].Hole!.Value.Center);
            return true;
        }

        // Must be read before Escape, which may close the very window that is asking. Without a
        // finger, any open window counts as a request and Escape is the answer to it.
        bool isAsked = windows.IsAnyOpened();
        game.Press(Key.Escape);
        return isAsked;
    }
}
