namespace Brightloom.Vantra.Meta.Rewards.Kinds;

/// <summary>Base of what knows the texts for rewards of one class; mark it with [Install] and it is found.</summary>
public abstract class TypedRewardInfoProvider<T> : ITypedRewardInfoProvider
    where T : Reward
{
    public virtual Priority Priority => Priority.Lowest;

    public virtual bool CanProcess(Reward reward) => reward is T;

    public RewardInfo GetInfoFor(Reward reward) => GetViewModelForInternal((T)reward);

    protected abstract RewardInfo GetViewModelForInternal(T reward);
}
