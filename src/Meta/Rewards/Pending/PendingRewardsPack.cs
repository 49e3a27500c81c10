namespace Brightloom.Vantra.Meta.Rewards.Pending;

/// <summary>What the player is owed of one grant.</summary>
public sealed class PendingRewardsPack(IEnumerable<Reward> rewards, IRewardsMetadata metadata)
{
    private readonly List<Reward> rewards = [.. rewards];

    public IReadOnlyList<Reward> Rewards => rewards;

    public IRewardsMetadata Metadata { get; } = metadata;

    /// <summary>The other pack holds everything of this one and comes from the same place.</summary>
    public bool IsWithin(PendingRewardsPack other) => Metadata.Equals(other.Metadata) && rewards.TrueForAll(other.rewards.Contains);

    internal bool Remove(Reward reward) => rewards.Remove(reward);
}
