namespace Brightloom.Vantra.Meta.Rewards.Granting;

/// <summary>Tells of every reward that has reached the player.</summary>
public interface IRewardEventsEmitter
{
    event Action<Reward, RewardGivingType, IRewardsMetadata>? RewardProcessed;
}
