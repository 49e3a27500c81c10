namespace Brightloom.Vantra.Meta.Rewards.Granting;

/// <summary>
/// Grants everything the player wins, buys or is given. A grant is in the save before it is shown, so one that is cut short
/// is paid out at a later entry into the lobby.
/// </summary>
public interface IRewarder
{
    IRewardGivingHandle GiveRewards(IEnumerable<Reward> rewards, RewardGivingOptions options, IRewardsMetadata metadata);

    IRewardGivingHandle GiveReward(Reward reward, RewardGivingOptions options, IRewardsMetadata metadata);

    /// <summary>For what is earned now and granted later, with equal rewards and metadata.</summary>
    void RegisterPendingRewards(IEnumerable<Reward> rewards, IRewardsMetadata metadata);
}
