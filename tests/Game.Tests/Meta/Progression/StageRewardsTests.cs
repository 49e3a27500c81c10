using Brightloom.Vantra.Battle.Rules.Drops;
using Brightloom.Vantra.Battle.Rules.Stats;
using Brightloom.Vantra.Meta.Equipment.Rewards;
using Brightloom.Vantra.Meta.Progression;
using Keystave.Configuration;

namespace Brightloom.Vantra.Tests.Meta.Progression;

public class StageRewardsTests
{
    [Theory]
    [InlineData(false, 0, 0, "4 designs")]
    [InlineData(false, 3, 1, "7 designs, 1 items")]
    [InlineData(true, 9, 9, "8 designs, 2 items")]
    public void Designs_and_equipment_come_home_up_to_the_limit_of_the_episode(bool isLost, int drafts, int equips, string expected)
    {
        using var lobby = new TestLobby();
        var table = new StageRewardConfig();
        ((ICsvConfigFile)table).Process(new StageRewardRecord
        {
            Episode = lobby.Resolve<ICurrentEpisodeProvider>().CurrentSelectedEpisode.Number,
            RandomDraftsFull = 4,
            RandomDraftsLoose = 2,
            BossRandomDraftsLimit = 6,
            BossRandomEquipsLimit = 2,
        });
        var (found, parcels) = (new PlayerDraft(), new PlayerRandomEquip());
        found.Add(drafts);
        parcels.Add(equips);
        var provider = new StageRewardsProvider(
            table, new PlayerGold(new StatModifiers()), found, parcels, lobby.Resolve<ICurrentEpisodeProvider>(), lobby.Resolve<IRevivalConfig>());

        Assert.Equal(expected, string.Join(", ", provider.GetRewardsInEpisode(isLost).Select(reward => reward switch
        {
            RandomDraftsReward designs => $"{designs.Amount} designs",
            RandomEquipmentsReward items => $"{items.Amount} items",
            _ => reward.ToString(),
        })));
    }
}
