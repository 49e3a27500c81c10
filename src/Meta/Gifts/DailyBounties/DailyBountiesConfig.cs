namespace Brightloom.Vantra.Meta.Gifts.DailyBounties;

/// <summary>What the week's calendar holds.</summary>
[Config("daily_bounties", typeof(DailyBountiesConfig))]
public interface IDailyBountiesConfig
{
    /// <summary>The rewards of each of the seven days.</summary>
    IReadOnlyList<Reward[]> GetWeekRewards();
}

/// <inheritdoc cref="IDailyBountiesConfig"/>
public sealed class DailyBountiesConfig : ConfigFile, IDailyBountiesConfig
{
    /// <summary>One for each day but the last.</summary>
    public List<RewardConfig> WeekRewards { get; set; } = [];

    /// <summary>All for the last day.</summary>
    public List<RewardConfig> SundayRewards { get; set; } = [];

    public IReadOnlyList<Reward[]> GetWeekRewards() =>
    [
        .. WeekRewards.Select(config => new[] { config.CreateReward() }),
        [.. SundayRewards.Select(config => config.CreateReward())],
    ];
}

/// <summary>What is in the tins that stand below the calendar, one for every second day. After the last row it begins anew.</summary>
[Config("daily_chests", typeof(DailyChestsConfig))]
public interface IDailyChestsConfig
{
    /// <param name="day">An even one of all that were counted.</param>
    Reward GetChestReward(int day);
}

/// <inheritdoc cref="IDailyChestsConfig"/>
public sealed class DailyChestsConfig(IRewardConfigFactory rewardConfigs) : CsvConfigFile<DailyChestsConfig.Record>, IDailyChestsConfig
{
    private readonly SortedList<int, Reward> chests = [];

    public Reward GetChestReward(int day) => chests.Values[((day / 2) - 1) % chests.Count];

    protected override void ProcessInternal(Record record) =>
        chests[record.ChestIndex] = rewardConfigs.GetFromArgsList(record.Rewards).First().CreateReward();

    public sealed class Record : ICsvRecord
    {
        public int ChestIndex { get; set; }

        /// <summary>Its kind, which one, and how many.</summary>
        public List<string> Rewards { get; set; } = [];
    }
}
