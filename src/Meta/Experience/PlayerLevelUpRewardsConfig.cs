/*
 * Builds a table from level to rewards as the CSV records are processed, and answers lookups from
 * it.
 */
namespace Brightloom.Vantra.Meta.Experience;

/// <inheritdoc cref="IPlayerLevelUpRewardsConfig"/>
public sealed class PlayerLevelUpRewardsConfig(IRewardConfigFactory rewardConfigs)
    : CsvConfigFile<PlayerLevelUpRewardsConfig.Record>, IPlayerLevelUpRewardsConfig
{
    private readonly Dictionary<int, Reward[]> rewards = [];

    /// <summary>
    /// A level without a record gives an empty array, so callers need no null check.
    /// </summary>
    public Reward[] GetRewardsFor(int level) => rewards.GetValueOrDefault(level, []);

    /// <summary>
    /// Rewards are created once per record, so repeated lookups return the same array; a later
    /// record for the same level replaces the earlier one.
    /// </summary>
    protected override void ProcessInternal(Record record) =>
        rewards[record.Level] = [.. rewardConfigs.GetFromArgsList(record.Rewards).Select(config => config.CreateReward())];

    public sealed class Record : ICsvRecord
    {
        public int Level { get; set; }

        /// <summary>Three cells for each: its kind, which one, and how many.</summary>
        public List<string> Rewards { get; set; } = [];
    }
}
