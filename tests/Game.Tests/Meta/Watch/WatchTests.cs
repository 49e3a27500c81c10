/*
 * Checks how the watch turns time away into rewards, in a lobby that runs on a clock the tests
 * move. Begin builds that lobby, fills the configs, loads a save whose last collection lies the
 * given time back, and starts the watch. Pass then moves the clock and plays a moment, and Earned
 * puts the pending rewards into one line to compare. The test of WatchConfig works without a
 * lobby.
 */
using Brightloom.Engine.Frame;
using Brightloom.Engine.Ui;
using Brightloom.Framework.Localization;
using Brightloom.Framework.Tests.Time;
using Brightloom.Framework.Time;
using Brightloom.Framework.UI;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Equipment.Rewards;
using Brightloom.Vantra.Meta.Experience;
using Brightloom.Vantra.Meta.Features;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Meta.Rewards.Views;
using Brightloom.Vantra.Meta.Watch;
using Brightloom.Vantra.Style.Look;
using Keystave.Configuration;
using Keystave.Saves;

namespace Brightloom.Vantra.Tests.Meta.Watch;

/// <summary>Steps of 10 minutes for 8 hours, 5 gold and 2 experience a minute.</summary>
public sealed class WatchTests
{
    private readonly ManualTime device = new("2026-05-10 12:00");
    private TestLobby lobby = null!;
    private WatchHandler watch = null!;

    /// <summary>
    /// 29:59 holds two whole steps, so 20 minutes pay 100 gold and 40 experience. At exactly 10:00
    /// there is a reward, yet collecting is still refused. 400 days pay the same 480 minutes as 8
    /// hours.
    /// </summary>
    [Theory]
    [InlineData("00:09:59", "", false)]
    [InlineData("00:10:00", "50 gold, 20 experience", false)]
    [InlineData("00:29:59", "100 gold, 40 experience", true)]
    [InlineData("08:00:00", "2400 gold, 960 experience", true)]
    [InlineData("400.00:00:00", "2400 gold, 960 experience", true)]
    [InlineData("-1.00:00:00", "", false)]
    public void The_watch_pays_for_whole_steps_until_its_basket_is_full(string away, string expected, bool canCollect)
    {
        Begin(away);

        Assert.Equal((expected, canCollect), (Earned, watch.CanCollect()));
    }

    /// <summary>
    /// Fractions add up over all paid minutes before they are cut. 3:27 pays 200 minutes: 0.05 *
    /// 200 is 10 designs, but 0.0021 * 200 is 0.42 and no item. 480 minutes give 1.008, so one
    /// item.
    /// </summary>
    [Theory]
    [InlineData("00:10:00", "50 gold, 20 experience")]
    [InlineData("03:27:00", "1000 gold, 400 experience, 10 designs")]
    [InlineData("08:00:00", "2400 gold, 960 experience, 24 designs, 1 items")]
    public void Only_whole_designs_and_items_are_earned(string away, string expected)
    {
        Begin(away, designs: 0.05f, items: 0.0021f);

        Assert.Equal(expected, Earned);
    }

    /// <summary>
    /// 185 minutes pay 18 steps: 900 gold and 360 experience. The second Collect finds nothing and
    /// raises no event. The saved time is the present, so the 5 minutes over are not carried on.
    /// </summary>
    [Fact]
    public void What_was_earned_is_given_once_and_the_watch_begins_anew()
    {
        Begin("03:05:00");
        int collections = 0;
        watch.WatchCollected += () => collections++;

        watch.Collect();
        watch.Collect();

        Assert.Equal((1, ""), (collections, Earned));
        Pass("00:00:00");
        lobby.Resolve<IWindowCloser>().CloseAllWindows();
        lobby.Play(5);
        Assert.Equal((900, 360), ((int)lobby.Resolve<IWallet>().GetAmountOf<SoftCurrency>(), lobby.Resolve<IPlayerExperience>().CurrentExperience));
        var save = (WatchSaveData)((ISaveable)watch).Serialize();
        Assert.Equal(device.GetUtcNow().UtcDateTime, save.LastCollectionTime);
    }

    /// <summary>
    /// 9:50 and 5 seconds are still short of a step; 6 seconds more make 10:01, and the window that
    /// is already open must then offer the claim button.
    /// </summary>
    [Fact]
    public void Who_waits_in_the_window_may_collect_as_soon_as_there_is_something()
    {
        Begin("00:09:50");
        WatchWindow window = Open();
        Pass("00:00:05");
        Assert.DoesNotContain(lobby.Loop.Scenes.All<ActionButton>(), button => button.Label?.Text == Localize.Key("watch.claim"));

        Pass("00:00:06");
        Assert.Equal(2, lobby.Loop.Scenes.All<RewardView>().Count);
        lobby.Click(Localize.Key("watch.claim"));

        Assert.Equal((true, ""), (window.IsClosing, Earned));
    }

    /// <summary>
    /// Eight hours would fill the basket, but with the feature on the blacklist the only labelled
    /// button in the window is the one for the quick rounds.
    /// </summary>
    [Fact]
    public void Where_there_is_no_basket_the_watchman_is_there_for_extra_rounds()
    {
        Begin("08:00:00");
        ((MetaFeaturesConfig)lobby.Resolve<IMetaFeaturesConfig>()).Blacklist = ["watch"];
        Open();

        Assert.True(lobby.Scene.Attach(new Canvas(lobby.Loop.Ui)).Attach(new Watchman()).Active);
        Assert.Equal([Localize.Key("quick.open")], lobby.Loop.Scenes.All<ActionButton>().Select(button => button.Label?.Text).OfType<string>());
    }

    /// <summary>
    /// The eight hours count from Collect, not from the seven that Begin put behind it. The last
    /// second raises the event, and a further hour at the cap must not raise it again.
    /// </summary>
    [Fact]
    public void The_end_of_the_watch_is_announced_once_eight_hours_after_the_last_collection()
    {
        Begin("07:00:00");
        int ends = 0;
        watch.WatchCapped += () => ends++;

        watch.Collect();
        Pass("07:59:59");
        Assert.Equal(0, ends);
        Pass("00:00:01");
        Pass("01:00:00");
        Assert.Equal((1, true), (ends, watch.IsMaxCapped));
    }

    /// <summary>
    /// The save lies 365 days ahead of a trusted clock. The watch counts from the present instead
    /// of waiting for that date, so 10:01 later one step is paid.
    /// </summary>
    [Fact]
    public void A_time_in_the_future_that_a_wrong_clock_left_behind_costs_nothing_but_itself()
    {
        Begin("-365.00:00:00");

        Assert.False(watch.CanCollect());
        Pass("00:10:01");

        Assert.Equal(("50 gold, 20 experience", true), (Earned, watch.CanCollect()));
    }

    /// <summary>
    /// The save lies 364 days and 23 hours ahead of a clock not yet trusted, so its time must be
    /// kept, through a save and load as well. Turning the clock by 365 days puts the present one
    /// hour after it: 6 steps, 300 gold and 120 experience.
    /// </summary>
    [Fact]
    public void A_clock_that_was_a_year_behind_and_is_set_right_pays_for_the_real_absence()
    {
        Begin("-364.23:00:00", isTimeKnown: false);
        Assert.Equal("", Earned);
        ((ISaveable)watch).Deserialize(((ISaveable)watch).Serialize(), default);

        device.Turn(TimeSpan.FromDays(365));
        lobby.Resolve<ITimeValidator>().TrustLocalTime();
        Assert.Equal("300 gold, 120 experience", Earned);
    }

    /// <summary>
    /// int.MaxValue gold a minute for 480 minutes does not fit an int, so the sum must stop at
    /// int.MaxValue instead of wrapping round.
    /// </summary>
    [Fact]
    public void An_absurd_income_gives_the_most_that_can_be_counted()
    {
        Begin("08:00:00", gold: int.MaxValue);

        Assert.StartsWith($"{int.MaxValue} gold", Earned);
    }

    /// <summary>
    /// The nearest record at or below the asked episode counts: 4 takes that of 1, and 99 that of
    /// 5. Episode 0 has none below it and takes the first. The records are added out of order on
    /// purpose of the lookup.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(1, 1)]
    [InlineData(4, 1)]
    [InlineData(5, 50)]
    [InlineData(99, 50)]
    public void An_episode_without_an_income_of_its_own_pays_like_the_one_before_it(int episode, int gold)
    {
        var config = new WatchConfig();
        ((ICsvConfigFile)config).Process(new WatchRecord { Episode = 5, GoldMin = 50 });
        ((ICsvConfigFile)config).Process(new WatchRecord { Episode = 1, GoldMin = 1 });

        Assert.Equal(gold, config.GetGoldIncomePerMinute(episode));
    }

    private string Earned => string.Join(", ", watch.GetPendingRewards().Select(reward => reward switch
    {
        CurrencyPackReward pack => $"{pack.PackSummary.BaseAmount} {pack.PackSummary.CurrencyType.Alias}",
        ExperienceReward experience => $"{experience.Amount} experience",
        RandomDraftsReward designs => $"{designs.Amount} designs",
        RandomEquipmentsReward items => $"{items.Amount} items",
        _ => reward.ToString(),
    }));

    /// <summary>
    /// The configs and the trust in the clock must be set before the save is loaded and the watch
    /// started. A negative away puts the last collection into the future; gold, designs and items
    /// are amounts per minute.
    /// </summary>
    private void Begin(string away, int gold = 5, float designs = 0, float items = 0, bool isTimeKnown = true)
    {
        lobby = new TestLobby(Platform.Headless() with { Time = device });
        if (isTimeKnown)
        {
            lobby.Resolve<ITimeValidator>().TrustLocalTime();
        }

        var times = (WatchParamsConfig)lobby.Resolve<IWatchParamsConfig>();
        (times.MinWatchTimeMinutes, times.MaxWatchTimeHours) = (10, 8);
        ((ICsvConfigFile)lobby.Resolve<IWatchConfig>()).Process(new WatchRecord
        {
            Episode = 1,
            GoldMin = gold,
            ExpMin = 2,
            Drafts = designs,
            Equip = items,
        });
        ((ICsvConfigFile)lobby.Resolve<IPlayerLevelsConfig>()).Process(new PlayerLevelsConfig.Record { Level = 2, Exp = 1000 });
        watch = (WatchHandler)lobby.Resolve<IWatch>();
        ((ISaveable)watch).Deserialize(new WatchSaveData { LastCollectionTime = device.GetUtcNow().UtcDateTime - TimeSpan.Parse(away) }, default);
        watch.Start();
    }

    /// <summary>As a player does who has won two nights.</summary>
    private WatchWindow Open()
    {
        lobby.Resolve<IStagesProgressionTracker>().Track(BattleResult.Victory(0, 0, []));
        lobby.Resolve<IStagesProgressionTracker>().Track(BattleResult.Victory(0, 0, []));
        return lobby.Resolve<IWindowBuilder>().Open<WatchWindow>();
    }

    private void Pass(string time)
    {
        device.Pass(TimeSpan.Parse(time));
        lobby.Play(0.1);
    }
}
