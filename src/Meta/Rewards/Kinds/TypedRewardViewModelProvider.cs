namespace Brightloom.Vantra.Meta.Rewards.Kinds;

/// <summary>Base of what knows the looks of rewards of one class; mark it with [Install] and it is found.</summary>
public abstract class TypedRewardViewModelProvider<TReward, TViewModel> : ITypedRewardViewModelProvider
    where TReward : Reward
    where TViewModel : IRewardViewModel
{
    public bool CanProcess(Reward reward) => reward is TReward;

    public IRewardViewModel GetViewModelFor(Reward reward) => GetViewModelForInternal((TReward)reward);

    protected abstract TViewModel GetViewModelForInternal(TReward reward);
}
