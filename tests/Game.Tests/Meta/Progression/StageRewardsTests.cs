/*
 * Checks which designs and items StageRewardsProvider hands out after a won or lost episode. The
 * reward table gets a single record, for the currently selected episode, and both kinds of loot
 * are filled in the same way. The rewards are then compared as one text.
 */
using Brightloom.Vantra.Battle.Rules.Drops;
using Brightloom.Vantra.Battle.Rules.Stats;
using Brightloom.Vantra.Meta.Equipment.Rewards;
using Brightloom.Vantra.Meta.Progression;
using Keystave.Configuration;

namespace Brightloom.Vantra.Tests.Meta.Progression;

public class StageRewardsTests
{
    /// <summary>
    /// A victory gives the full 4 designs, the 3 picked up and the 2 still lying there, 9 in all,
    /// and 5 + 2 items. A defeat gives the loose 2 and the 3 picked up, and 5 items. Without loot
    /// there is no entry for items at all.
    /// </summary>
    [Theory]
    [InlineData(false, 0, 0, "4 designs")]
    [InlineData(false, 3, 5, "9 designs, 7 items")]
    [InlineData(true, 3, 5, "5 designs, 5 items")]
    public void What_the_hero_has_picked_up_comes_home_and_from_a_won_night_also_what_was_on_its_way(
        bool isLost, int drafts, int equips, string expected)
    {
        using var lobby = new TestLobby();
        var table = new StageRewardConfig();
        ((ICsvConfigFile)table).Process(new StageRewardRecord
        {
            Episode = lobby.Resolve<ICurrentEpisodeProvider>().CurrentSelectedEpisode.Number,
            RandomDraftsFull = 4,
            RandomDraftsLoose = 2,
        });
        var (found, parcels) = (new PlayerDraft(), new PlayerRandomEquip());
        foreach ((PlayerLoot loot, int picked) in (ReadOnlySpan<(PlayerLoot, int)>)[(found, drafts), (parcels, equips)])
        {
            // Leaves two more than are picked up, so that 2 are still on their way at the end;
            // with nothing picked up, nothing was left either.
            loot.Leave(picked == 0 ? 0 : picked + 2);
            loot.Add(picked);
        }

        var provider = new StageRewardsProvider(
            table, new PlayerGold(new StatModifiers()), found, parcels, lobby.Resolve<ICurrentEpisodeProvider>(), lobby.Resolve<IRevivalConfig>());

        // Any other reward is written out as it is, so an unexpected one spoils the comparison
        // instead of going unnoticed.
        Assert.Equal(expected, string.Join(", ", provider.GetRewardsInEpisode(isLost).Select(reward => reward switch
        {
            RandomDraftsReward designs => $"{designs.Amount} designs",
            RandomEquipmentsReward items => $"{items.Amount} items",
            _ => reward.ToString(),
        })));
    }
}
