namespace Brightloom.Vantra.Meta.Rewards.Kinds;

/// <summary>Puts one kind of reward into the player's hands.</summary>
public interface IRewardProcessor
{
    bool CanProcess(IReward reward);

    void Process(IReward reward, RewardGivingType givingType);
}
