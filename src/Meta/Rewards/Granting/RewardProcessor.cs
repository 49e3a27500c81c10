namespace Brightloom.Vantra.Meta.Rewards.Granting;

/// <summary>Puts one kind of reward into the player's hands.</summary>
public interface IRewardProcessor : IHandler<IReward>
{
    void Process(IReward reward, RewardGivingType givingType);
}

/// <summary>Base of what puts rewards of one class into the player's hands; mark it with [Install] and it is found.</summary>
public abstract class TypedRewardProcessor<T> : IRewardProcessor
    where T : Reward
{
    public virtual bool CanProcess(IReward reward) => reward is T;

    public void Process(IReward reward, RewardGivingType givingType) => ProcessInternal((T)reward, givingType);

    protected abstract void ProcessInternal(T reward, RewardGivingType givingType);
}
