using Brightloom.Vantra.Battle.Rules.Drops;
using Brightloom.Vantra.Battle.Rules.Wheels;
using Brightloom.Vantra.Meta.Equipment.Rewards;
using Brightloom.Vantra.Meta.Experience;

namespace Brightloom.Vantra.Meta.Progression;

/// <summary>Knows what the running stage earns: what the hero has gathered, and what his episode pays.</summary>
public interface IStageRewardsProvider
{
    /// <summary>As it stands now; nothing changes by asking.</summary>
    IReadOnlyList<Reward> GetRewardsInEpisode(bool isLost);
}

/// <inheritdoc cref="IStageRewardsProvider"/>
public sealed class StageRewardsProvider(
    IStageRewardConfig config,
    PlayerGold playerGold,
    PlayerDraft playerDraft,
    PlayerRandomEquip playerRandomEquip,
    ICurrentEpisodeProvider episodes,
    IRevivalConfig revival) : IStageRewardsProvider
{
    public IReadOnlyList<Reward> GetRewardsInEpisode(bool isLost)
    {
        StageRewardRecord pay = config.GetRewardData(episodes.CurrentSelectedEpisode.Number);
        int gold = (int)playerGold.Value + (isLost ? pay.GoldLoose : pay.GoldFull);
        int experience = isLost ? pay.ExpLoose : pay.ExpFull;
        int coins = revival.Enabled ? isLost ? pay.RevivalCoinsLoose : pay.RevivalCoinsFull : 0;

        // In a won night nothing keeps from him what is still on its way.
        int drafts = isLost ? pay.RandomDraftsLoose + playerDraft.Value : pay.RandomDraftsFull + playerDraft.Total;
        int equips = isLost ? playerRandomEquip.Value : playerRandomEquip.Total;
        var rewards = new List<Reward>();
        if (gold > 0)
        {
            rewards.Add(new CurrencyPackReward(new(CurrencyExt.Of<SoftCurrency>(gold))));
        }

        if (experience > 0)
        {
            rewards.Add(new ExperienceReward(experience));
        }

        if (coins > 0)
        {
            rewards.Add(new CurrencyPackReward(new(CurrencyExt.Of<RevivalCoin>(coins))));
        }

        if (drafts > 0)
        {
            rewards.Add(new RandomDraftsReward(drafts));
        }

        if (equips > 0)
        {
            rewards.Add(new RandomEquipmentsReward(equips));
        }

        return rewards;
    }
}

/// <summary>What the bosses of the selected episode leave.</summary>
public sealed class EpisodeBossLoot(IStageRewardConfig config, ICurrentEpisodeProvider episodes) : IBossLoot
{
    public LootRange Drafts => new(Pay.BossRandomDraftsMin, Pay.BossRandomDraftsMax, Pay.BossRandomDraftsLimit);

    public LootRange RandomEquips => new(Pay.BossRandomEquipsMin, Pay.BossRandomEquipsMax, Pay.BossRandomEquipsLimit);

    private StageRewardRecord Pay => config.GetRewardData(episodes.CurrentSelectedEpisode.Number);
}

/// <summary>What is in the gold chest of the selected episode.</summary>
public sealed class EpisodeSupplies(IStageRewardConfig config, ICurrentEpisodeProvider episodes) : ISupplyGoldProvider
{
    public int GetGoldAmountFor(string id)
    {
        StageRewardRecord pay = config.GetRewardData(episodes.CurrentSelectedEpisode.Number);
        return id switch
        {
            nameof(pay.GoldSupplies) => pay.GoldSupplies,
            nameof(pay.GoldPouchSupplies) => pay.GoldPouchSupplies,
            nameof(pay.SafeboxSupplies) => pay.SafeboxSupplies,
            _ => throw new ArgumentException($"No column of episodes_rewards.csv says how much gold is in \"{id}\".", nameof(id)),
        };
    }
}

/// <summary>What each episode pays.</summary>
[Config("episodes_rewards", typeof(StageRewardConfig))]
public interface IStageRewardConfig
{
    /// <summary>All zero for an episode that the table leaves out.</summary>
    StageRewardRecord GetRewardData(int episode);
}

/// <inheritdoc cref="IStageRewardConfig"/>
public sealed class StageRewardConfig : CsvConfigFile<StageRewardRecord>, IStageRewardConfig
{
    private readonly Dictionary<int, StageRewardRecord> rewards = [];

    public StageRewardRecord GetRewardData(int episode) => rewards.GetValueOrDefault(episode, new StageRewardRecord());

    protected override void ProcessInternal(StageRewardRecord record) => rewards[record.Episode] = record;
}

/// <summary>One episode: "Full" is paid for a won run, "Loose" for a lost one.</summary>
public sealed class StageRewardRecord : ICsvRecord
{
    public int Episode { get; set; }

    /// <summary>For whoever reads the table.</summary>
    public string EpisodeId { get; set; } = "";

    public int ExpFull { get; set; }

    public int GoldFull { get; set; }

    public int RevivalCoinsFull { get; set; }

    public int RandomDraftsFull { get; set; }

    public int ExpLoose { get; set; }

    public int GoldLoose { get; set; }

    public int RevivalCoinsLoose { get; set; }

    public int RandomDraftsLoose { get; set; }

    /// <summary>What each boss leaves, and how much of it all of a run do at most.</summary>
    public int BossRandomDraftsMin { get; set; }

    public int BossRandomDraftsMax { get; set; }

    public int BossRandomDraftsLimit { get; set; }

    public int BossRandomEquipsMax { get; set; }

    public int BossRandomEquipsMin { get; set; }

    public int BossRandomEquipsLimit { get; set; }

    /// <summary>In the chest that stands in the arena at the start, from poor to rich.</summary>
    public int GoldSupplies { get; set; }

    public int GoldPouchSupplies { get; set; }

    public int SafeboxSupplies { get; set; }
}
