using Brightloom.Vantra.Meta.Rewards.Model;

namespace Brightloom.Vantra.Meta.Rewards.Pending;

/// <summary>What the player is owed of one grant.</summary>
public sealed class PendingRewardsPack(IEnumerable<Reward> rewards, IRewardsMetadata metadata)
{
    public IReadOnlyList<Reward> Rewards { get; } = [.. rewards];

    public IRewardsMetadata Metadata { get; } = metadata;
}
