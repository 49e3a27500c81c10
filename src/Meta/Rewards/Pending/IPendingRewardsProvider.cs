namespace Brightloom.Vantra.Meta.Rewards.Pending;

/// <summary>
/// Knows what the player is owed and nobody is granting. Nothing leaves the list by being read: a grant of a pack's rewards
/// with its metadata takes the pack's place.
/// </summary>
public interface IPendingRewardsProvider
{
    bool HasPendingRewards { get; }

    /// <summary>In the order in which they were earned; later changes don't show in the list.</summary>
    IReadOnlyList<PendingRewardsPack> GetPendingRewards();
}
