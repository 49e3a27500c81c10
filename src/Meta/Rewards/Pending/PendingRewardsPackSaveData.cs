/*
 * Holds one saved pack, whose rewards pass through OwedRewardsConverter so that unreadable entries
 * survive.
 */
using Newtonsoft.Json;

namespace Brightloom.Vantra.Meta.Rewards.Pending;

public sealed class PendingRewardsPackSaveData
{
    [JsonConverter(typeof(OwedRewardsConverter))]
    public IReadOnlyList<RewardConfig> Rewards { get; set; } = [];

    public IRewardsMetadata Metadata { get; set; } = new RewardsMetadata();
}
