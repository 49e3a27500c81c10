/*
 * Loads a player into a test lobby, lets the game's own commands fill the missions and
 * achievements, and checks the quests and chests that come out. The commands have to run before
 * the providers are asked for their items. The log is watched from before the loading and must be
 * empty at the end.
 */
using Brightloom.Vantra.Meta.Equipment;
using Brightloom.Vantra.Meta.Equipment.Rewards;
using Brightloom.Vantra.Meta.Missions;
using Brightloom.Vantra.Tools.Screens;
using Keystave.Commands;

namespace Brightloom.Vantra.Tests.Content;

/// <summary>Reads the missions and achievements as a player meets them.</summary>
public sealed class ShippedQuestsTests
{
    [Fact]
    public void Every_quest_can_be_read_and_done_and_every_chest_be_reached()
    {
        using var lobby = new TestLobby();
        using var log = new LogLines();
        lobby.Resolve<IExecutor>().LoadPlayer().AndThen<RefreshMissionsCommand>().AndThen<RefreshAchievementsCommand>();
        lobby.Resolve<ISevenDaysMissionsProvider>().RecordStart();
        IReadOnlyList<IMissionsProvider> kinds = lobby.Resolve<IReadOnlyList<IMissionsProvider>>();
        foreach (Quest quest in kinds.SelectMany(kind => kind.Items).Concat(lobby.Resolve<IAchievementsProvider>().Items))
        {
            Assert.DoesNotContain('[', quest.Text);
            Assert.True(lobby.Resolve<IQuestRouting>().HasRoute(quest) || quest.Config.Id == "visit", $"{quest.Id} leads nowhere");
        }

        foreach (IMissionsProvider kind in kinds)
        {
            IReadOnlyList<MissionChest> chests = kind.Chests.Chests;
            // Comparing with the distinct and sorted list shows in one go that the points rise
            // strictly: 20, 40, 40 fails by the repeat and 40, 20 by the order.
            Assert.Equal(chests.Select(chest => chest.PointsNeeded).Distinct().Order(), chests.Select(chest => chest.PointsNeeded));
            Assert.All(chests, chest => Assert.NotEmpty(chest.Rewards));
            Assert.All(
                chests.SelectMany(chest => chest.Rewards).OfType<EquipmentReward>(),
                prize => Assert.Contains(prize.EquipId, lobby.Resolve<IEquipmentRegistry>().GetEquipmentIdsByPattern("*.*.*")));

            // Who doesn't like one of the missions gets there all the same.
            int points = kind.Items.SelectMany(mission => mission.Rewards).OfType<MissionPointsReward>().Sum(reward => reward.Amount);
            // The check above makes the last chest the dearest. If the missions bring 120 points
            // in all, it may ask for 100 at most, which leaves room to skip a mission worth up to
            // 20.
            Assert.InRange(chests[^1].PointsNeeded, 1, points - 20);
            // A mission may come back on another day but not twice on the same one.
            Assert.Equal(kind.Items.Count, kind.Items.DistinctBy(mission => (mission.Id, ((Mission)mission).Day)).Count());
        }

        Assert.Empty(log.Complaints);
    }
}
