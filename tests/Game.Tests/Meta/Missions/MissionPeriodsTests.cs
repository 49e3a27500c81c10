/*
 * Checks that daily, weekly and first-week missions keep to their calendar and that claims survive
 * a game that is cut off. Start opens a whole game on a save folder and a clock; a test then moves
 * the clock, or disposes of the game and opens another on the same folder, and looks at what was
 * kept. KindsOf puts the daily missions before the weekly ones, and the tests rely on that order.
 * Games that share a folder must follow one another, each disposed of before the next begins.
 */
using Brightloom.Engine.Frame;
using Brightloom.Engine.Resources;
using Brightloom.Framework.Tests.Time;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Features;
using Brightloom.Vantra.Meta.Missions;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Tests.Saves;

namespace Brightloom.Vantra.Tests.Meta.Missions;

/// <summary>The game's day changes at 3:00, its week on Sundays; 2026-05-10 is one.</summary>
public sealed class MissionPeriodsTests
{
    /// <summary>
    /// The test class is created anew for each case, so the games of one case share this folder and
    /// no two cases do.
    /// </summary>
    private readonly UserFolder folder = UserFolder.Temporary();

    /// <summary>Two nights were begun, one mission was claimed and one chest opened.</summary>
    [Theory]
    [InlineData("2026-05-13 12:00", "14:59:00", "the same day, the same week")]
    [InlineData("2026-05-13 12:00", "15:00:00", "a new day, the same week")]
    [InlineData("2026-05-16 23:00", "03:59:00", "the same day, the same week")]
    [InlineData("2026-05-16 23:00", "04:00:00", "a new day, a new week")]
    [InlineData("2026-05-17 02:00", "02:00:00", "a new day, the same week")]
    [InlineData("2026-05-17 12:00", "6.14:00:00", "a new day, the same week")]
    [InlineData("2026-05-13 12:00", "16.00:00:00", "a new day, a new week")]
    [InlineData("2026-12-31 12:00", "1.00:00:00", "a new day, the same week")]
    [InlineData("2026-05-13 12:00", "-1.00:00:00", "a new day, the same week")]
    [InlineData("2026-05-13 12:00", "-300.00:00:00", "a new day, a new week")]
    public void Missions_begin_anew_on_their_day_whether_the_player_stays_or_comes_back(string start, string away, string expected)
    {
        // Both ways of being away must give the same result. A negative span is tried by coming
        // back only, as the clock of a running game isn't turned back here.
        foreach (bool stays in new[] { true, false }.Where(stays => !stays || !away.StartsWith('-')))
        {
            var device = new ManualTime(start);
            UserFolder home = UserFolder.Temporary();
            TestGame game = Start(home, device);
            IMissionsProvider[] kinds = KindsOf(game);
            game.Resolve<IStageEventsInvoker>().InvokeStartStage();
            game.Resolve<IStageEventsInvoker>().InvokeStartStage();
            foreach (IMissionsProvider kind in kinds)
            {
                // 20 points are enough for the first chest, which is claimed at once so that its
                // status can show whether the period began anew.
                kind.Points.Add(20);
                kind.Chests.ClaimChest(kind.Chests.Chests[0]);
            }

            game.SeeAll();
            if (stays)
            {
                device.Pass(TimeSpan.Parse(away));
                game.Play(0.1);
            }
            else
            {
                game.Dispose();
                // Turned while no game runs, so the change must be noticed from the save at the
                // next start.
                device.Turn(TimeSpan.Parse(away));
                game = Start(home, device);
                kinds = KindsOf(game);
            }

            // Nights, points and chest have to agree. A half renewed period matches neither of the
            // first two arms and shows its values in the failed comparison.
            string[] found = [.. kinds.Select(kind => (NightsOf(kind), kind.Points.Current, kind.Chests.Chests[0].Status) switch
            {
                (2, 20, MissionChestStatus.Claimed) => "the same",
                (0, 0, MissionChestStatus.Closed) => "a new",
                var mixed => $"{mixed}",
            })];
            // From 12:00, 14:59 hours lead to 2:59 and the same day, 15 hours to 3:00 and a new
            // one. Missions first met on Sunday at 2:00 keep their week past 3:00 that morning, so
            // this case expects a new day only.
            Assert.Equal(expected, $"{found[0]} day, {found[1]} week");
            Assert.All(kinds, kind => Assert.InRange(kind.NextRefreshTime, TimeSpan.FromSeconds(1), TimeSpan.FromDays(kind == kinds[0] ? 1 : 7.2)));
            game.Dispose();
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(20)]
    [InlineData(60)]
    [InlineData(200)]
    public void Whenever_the_game_is_cut_off_a_claim_pays_once(int steps)
    {
        using (TestGame game = Start(folder, new ManualTime("2026-05-13 12:00")))
        {
            game.Resolve<IStagesProgressionTracker>().Track(BattleResult.Victory(0, 0, []));
            game.Play(0.1);
            ClaimAll(game);
            // The steps are frames at 60 a second, so the game ends from 0 to a little over 3
            // seconds after the claim.
            game.Play(steps / 60.0);
        }

        using TestGame next = Start(folder, new ManualTime("2026-05-13 12:00"));
        next.SeeAll();
        // With no frame after the claim nothing of it was kept. Points and gems must both be
        // missing, and claiming again must still pay them.
        if (steps == 0)
        {
            Assert.Equal((0, 0), Paid(next));
            ClaimAll(next);
            next.Play(3);
        }

        Assert.Equal((10, 5), Paid(next));
        // Whatever moment the game ended at, the goals now count as claimed, and another round
        // must add nothing to 10 points and 5 gems.
        ClaimAll(next);
        next.Play(3);
        Assert.Equal((10, 5), Paid(next));
    }

    [Fact]
    public void The_first_week_opens_day_by_day_and_ends_after_seven()
    {
        // The week runs from 29 December into January, so days counted within one year would go
        // wrong.
        var device = new ManualTime("2026-12-29 10:00");
        using TestGame game = Start(folder, device);
        ISevenDaysMissionsProvider week = game.Resolve<ISevenDaysMissionsProvider>();
        Assert.Equal(0, week.OpenedDay);

        // The lobby begins it as soon as the second night is open.
        game.Win();
        Assert.Equal(1, week.OpenedDay);
        Mission story = week.GetMissions(3).Single(mission => mission.Id == "story_3");
        game.Resolve<IStagesProgressionTracker>().Track(BattleResult.Victory(0, 0, []));
        game.Resolve<IStagesProgressionTracker>().Track(BattleResult.Victory(0, 0, []));
        // The goal is reached on the first day but belongs to the third, so the claim is refused
        // and the reward stays.
        week.ClaimReward(story);
        Assert.True(story.HasNotClaimedReward);

        for (int day = 2; day <= 7; day++)
        {
            Pass(TimeSpan.FromDays(1));
            Assert.Equal(day, week.OpenedDay);
        }

        Assert.True(week.HasAnyItemsToClaim);
        // Seven days were visited by now, yet this mission stands at 5.
        Assert.Equal(5, week.GetMissions(5).Single(mission => mission.Id == "visit_5").CurrentValue);
        Assert.True(game.Resolve<IMetaFeatureSet>().IsUnlocked("seven_day_missions"));
        Pass(TimeSpan.FromDays(1));
        Assert.True(week.Ended);
        Assert.Empty(week.Items);
        Assert.False(game.Resolve<IMetaFeatureSet>().IsUnlocked("seven_day_missions"));

        // The clock alone changes nothing that the game has seen; the short play gives it frames
        // in which to notice the new day.
        void Pass(TimeSpan time)
        {
            device.Pass(time);
            game.Play(0.1);
        }
    }

    [Theory]
    [InlineData("2026-05-10 12:00", "2000-01-01 12:00", "2026-05-12 12:00", 3)]
    [InlineData("2000-01-01 12:00", "2026-05-10 12:00", "2026-05-12 12:00", 3)]
    [InlineData("2040-05-10 12:00", "2026-05-10 12:00", "2026-05-12 12:00", 3)]
    [InlineData("2026-05-10 12:00", "2040-05-10 12:00", "2026-05-12 12:00", 3)]
    public void A_wrong_clock_does_not_end_the_first_week(string first, string second, string third, int expectedDay)
    {
        foreach (string time in new[] { first, second })
        {
            using TestGame visit = Start(folder, new ManualTime(time));
            // The victory that begins the week belongs to the first visit alone; the second just
            // opens the game by another clock.
            if (time == first)
            {
                visit.Win();
            }

            visit.SeeAll();
        }

        using TestGame game = Start(folder, new ManualTime(third));
        ISevenDaysMissionsProvider week = game.Resolve<ISevenDaysMissionsProvider>();
        // With 10 May as the first day, 12 May is the third, whichever of the two visits had the
        // wrong year.
        Assert.Equal((false, expectedDay), (week.Ended, week.OpenedDay));
        Assert.NotEmpty(week.Items);
    }

    [Theory]
    [InlineData(8, false, "reached")]
    [InlineData(8, true, "reached and claimed")]
    [InlineData(7, false, "7")]
    public void A_goal_of_the_first_week_that_was_reached_stays_so_when_it_moves(int progress, bool isClaimed, string expected)
    {
        // The save names the goal "bosses_8", while the mission is found by its config id
        // "bosses". Progress 8 meets the number in the saved id and must stay reached; 7 falls one
        // short and is kept as plain progress.
        SaveFile.Write(folder, $$"""
            {
              "Header": { "Timestamp": "2026-05-13T12:00:00Z", "FormatVersion": 1, "BuildVersion": "0.0.1", "GroupName": "main" },
              "SevenDaysSaveData": {
                "Progress": [{ "Id": "bosses_8", "Day": 2, "Progress": {{progress}}, "IsClaimed": {{(isClaimed ? "true" : "false")}} }]
              }
            }
            """);
        using TestGame game = Start(folder, new ManualTime("2026-05-13 13:00"));

        Mission bosses = game.Resolve<ISevenDaysMissionsProvider>().GetMissions(2).Single(mission => mission.Config.Id == "bosses");

        // Claimed is asked first, since a claimed mission may be completed as well and would be
        // reported as merely reached.
        Assert.Equal(expected, bosses.IsClaimedAllRewards ? "reached and claimed" : bosses.IsCompleted ? "reached" : $"{bosses.CurrentValue}");
    }

    private static TestGame Start(UserFolder folder, TimeProvider time)
    {
        var game = new TestGame(Platform.Headless() with { Folder = folder, Time = time });
        game.WaitForLobby();
        return game;
    }

    /// <summary>
    /// Sorting by type gives the list a fixed order, so that index 0 is the daily kind and index 1
    /// the weekly one.
    /// </summary>
    private static IMissionsProvider[] KindsOf(TestGame game) =>
        [.. game.Resolve<IReadOnlyList<IMissionsProvider>>().Where(kind => kind.Type != MissionType.SevenDays).OrderBy(kind => kind.Type)];

    private static int NightsOf(IMissionsProvider kind) => kind.Items.Single(mission => mission.Config.Id == "nights").CurrentValue;

    /// <summary>
    /// Claims without asking whether a goal was reached, so the sums in Paid also show that
    /// unfinished ones pay nothing.
    /// </summary>
    private static void ClaimAll(TestGame game)
    {
        IQuestsProvider[] lists = [KindsOf(game)[0], game.Resolve<IAchievementsProvider>()];
        foreach ((IQuestsProvider list, Quest quest) in lists.SelectMany(list => list.Items.Select(quest => (list, quest))))
        {
            list.ClaimReward(quest);
        }
    }

    private static (int Points, int Gems) Paid(TestGame game) =>
        (KindsOf(game)[0].Points.Current, (int)game.Resolve<IWallet>().GetAmountOf<HardCurrency>());
}
