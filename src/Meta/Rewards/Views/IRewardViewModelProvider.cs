namespace Brightloom.Vantra.Meta.Rewards.Views;

/// <summary>Knows the looks of every reward, from the <see cref="ITypedRewardViewModelProvider"/> of its kind.</summary>
public interface IRewardViewModelProvider
{
    IRewardViewModel GetViewModelFor(Reward reward);
}
