/*
 * Checks the gifts for daily visits: the seven doors of a week, the tins on the way and how they
 * are paid. TownDays runs a short story of passing days, changed clocks and lost connections
 * against the service, and the tests then read the doors and tins from it. Others take the gifts
 * through the window or fill the table of tins themselves.
 */
using Brightloom.Framework.UI;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Gifts;
using Brightloom.Vantra.Meta.Gifts.DailyBounties;
using Brightloom.Vantra.Meta.Rewards.Granting;
using Brightloom.Vantra.Meta.Rewards.Pending;
using Brightloom.Vantra.Meta.Rewards.Presentation;

namespace Brightloom.Vantra.Tests.Meta.Gifts;

public sealed class DailyBountiesTests
{
    /// <summary>What the doors show, from the first to the seventh day, and the full tins: C claimed, R ready, a point for closed.</summary>
    [Theory]
    [InlineData("a new player", "2026-05-10 12:00", "", "R......")]
    [InlineData("three days", "2026-05-10 12:00", "+1 +1 +1", "RRRR... 2 4")]
    [InlineData("a long absence", "2026-05-10 12:00", "claim +40", "CR..... 2")]
    [InlineData("twice on one day", "2026-05-10 03:00", "+0 ~ +0", "RR..... 2")]
    [InlineData("the turn of the year", "2026-12-30 12:00", "+1 ~ +1", "RRRR... 2 4")]
    [InlineData("a week and a day", "2026-05-10 12:00", "claim ~ ~ claim ~ ~ ~ ~ claim ~", "R...... 2 4 6 8")]
    [InlineData("nothing taken for nine days", "2026-05-10 12:00", "~ ~ ~ ~ ~ ~ ~ ~", "RRRRRRR 2 4 6 8")]
    [InlineData("no connection", "2026-05-10 12:00", "off ~ +1 ~ on", "RR..... 2")]
    [InlineData("a clock two days behind", "2026-05-10 12:00", "+1 claim -2 +1 +1 ~", "CCR.... 2")]
    [InlineData("a clock that was years ahead", "2026-05-10 12:00", "+3000 -3000 +1", "RRR.... 2")]
    public void Each_day_in_town_opens_one_door(string what, string start, string story, string expected)
    {
        using var town = new TownDays<IDailyBounties>(start);

        town.Live(story, _ => town.Service.ClaimWeekRewards());

        string doors = string.Concat(town.Service.GetWeekBountiesState().Select(gift => gift.Status switch
        {
            GiftStatus.Claimed => 'C',
            GiftStatus.ReadyToClaim => 'R',
            _ => '.',
        }));
        // The name of the story is compared along with the result, so that a failure tells which
        // one it was.
        Assert.Equal((what, expected), (what, string.Join(' ', [doors, .. town.Service.GetDailyChestsState().UnclaimedDays])));
    }

    [Fact]
    public void For_two_months_each_visit_has_one_gift_whatever_the_calendar_does()
    {
        using var town = new TownDays<IDailyBounties>("2026-12-05 12:00");
        _ = town.Service.ClaimWeekRewards();
        for (int visit = 0; visit < 50; visit++)
        {
            // Each tenth visit sets the clock back a day and then on by three, the other fifth
            // ones move it one day, and still each may open just one door.
            town.Live(visit % 10 == 9 ? "-1 +3" : visit % 5 == 4 ? "+1" : "~", _ => { });

            Gift gift = Assert.Single(town.Service.GetWeekBountiesState(), gift => gift.Status == GiftStatus.ReadyToClaim);
            // The first day was claimed before the loop, so visit 0 finds day 2, visit 5 day 7 and
            // visit 6 day 1 again.
            Assert.Equal(((visit + 1) % 7) + 1, gift.Day);
            _ = town.Service.ClaimWeekRewards();
            Assert.False(town.Service.HasDailyRewardsToClaim);
        }

        // The first day and 50 visits make 51 days, and each second one brought a tin.
        Assert.Equal(25, town.Service.GetDailyChestsState().UnclaimedDays.Count);
    }

    [Fact]
    public void All_open_days_are_the_players_as_soon_as_the_window_closes_and_come_one_after_the_other()
    {
        using var town = new TownDays<IDailyBounties>("2026-05-10 12:00");
        // Two more days without a claim leave three doors open.
        town.Live("~ ~", _ => { });
        TestLobby lobby = town.Lobby;
        DailyBountiesWindow window = lobby.Resolve<IWindowBuilder>().Open<DailyBountiesWindow>();
        lobby.Play(1);

        window.Close();

        // A game that ends now pays them at its next start, and this one doesn't pay twice.
        Assert.True(lobby.Resolve<IPendingRewardsKeeper>().HasAnyRewards());
        Assert.False(lobby.Resolve<IPendingRewardsProvider>().HasPendingRewards);
        var days = new List<string?>();
        lobby.Resolve<IRewardEventsEmitter>().RewardProcessed += (_, _, source) => days.Add(source.SubSource);
        // Each reward waits for the window before it to close, and Single would fail if two came
        // together.
        for (int i = 0; i < 3; i++)
        {
            lobby.Play(2);
            Assert.Single(lobby.Loop.Scenes.All<RewardsWindow>()).Close();
        }

        lobby.Play(3);
        Assert.Equal(["1", "2", "3"], days);
        Assert.False(lobby.Resolve<IPendingRewardsKeeper>().HasAnyRewards());
    }

    /// <summary>
    /// There are five tins, one for every two days, and tin i holds 10 times i gems. Day 10 gives
    /// the fifth with 50, day 12 would be the sixth and gives the first again, and day 20 is back
    /// at the fifth.
    /// </summary>
    [Theory]
    [InlineData(2, 10)]
    [InlineData(10, 50)]
    [InlineData(12, 10)]
    [InlineData(20, 50)]
    public void The_tins_begin_anew_after_the_last(int day, int gems)
    {
        using var lobby = new TestLobby();
        var tins = (DailyChestsConfig)lobby.Resolve<IDailyChestsConfig>();
        for (int i = 1; i <= 5; i++)
        {
            ((Keystave.Configuration.ICsvConfigFile)tins).Process(new DailyChestsConfig.Record { ChestIndex = i, Rewards = ["Currency", "gems", $"{10 * i}"] });
        }

        Assert.Equal(gems, ((CurrencyPackReward)tins.GetChestReward(day)).PackSummary.BaseAmount);
    }
}
