/*
 * Plays two sessions on one user folder and checks that the marketing events stand in the log once
 * for both together. The second session equips the bat and wins again, so a memory that ended with
 * the session would show up as repeated lines.
 */
using Brightloom.Engine.Frame;
using Brightloom.Engine.Resources;
using Brightloom.Vantra.Analytics;
using Brightloom.Vantra.Meta.Equipment;
using Brightloom.Vantra.Meta.Equipment.Outfit;

namespace Brightloom.Vantra.Tests.Analytics;

public sealed class MarketingEventsTests
{
    [Fact]
    public void Each_milestone_is_told_once_in_the_life_of_a_player()
    {
        UserFolder folder = UserFolder.Temporary();
        for (int start = 0; start < 2; start++)
        {
            using var game = new TestGame(Platform.Headless() with { Folder = folder });
            game.WaitForLobby();
            // The second start tracks episode 2 instead of 1, and still no second win event may
            // follow.
            var config = (MarketingEventsConfig)game.Resolve<IMarketingEventsConfig>();
            (config.EpisodeToTrack, config.AttackToTrack) = (start + 1, 20);
            IEquipmentItem bat = game.Resolve<IEquipmentFactory>().Prepare("epc0.wp.001", 1);
            game.Resolve<IInventory>().Add(bat, AddingType.Debug);
            game.Resolve<IOutfit>().PutOn(bat);
            game.Resolve<IOutfit>().TakeOff(EquipmentType.Weapon);
            // Putting the bat on again reaches the attack of 20 a second time within one session.
            game.Resolve<IOutfit>().PutOn(bat);
            game.Resolve<IOutfit>().TakeOff(EquipmentType.Weapon);
            game.Win();
            game.Loop.App.Close();
            game.Play(0.1);
        }

        Assert.Equal(
            ["mrkt_reach_atk_20", "mrkt_win_epi_lvl_1"],
            File.ReadLines(folder.PathOf("events.log")).Select(line => line.Split("  ")[^1]).Where(told => told.StartsWith("mrkt", StringComparison.Ordinal)));
    }
}
