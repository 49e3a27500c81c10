namespace Brightloom.Vantra.Meta.Rewards.Kinds;

/// <summary>Knows the looks of one kind of reward.</summary>
public interface ITypedRewardViewModelProvider
{
    IRewardViewModel GetViewModelFor(Reward reward);

    bool CanProcess(Reward reward);
}
