namespace Brightloom.Vantra.Meta.Rewards.Info;

/// <summary>Decides what a tap on the cell of some rewards does. Bind another one for a kind that has more to tell than a bubble holds.</summary>
public interface IRewardInfoPresenter
{
    /// <summary>Of several that can present a reward the one with the highest priority does.</summary>
    Priority Priority { get; }

    bool CanPresent(Reward reward);

    void Prepare(Reward reward, RewardView view);
}
