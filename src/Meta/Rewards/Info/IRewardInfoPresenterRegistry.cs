namespace Brightloom.Vantra.Meta.Rewards.Info;

/// <summary>Lets the right <see cref="IRewardInfoPresenter"/> decide what a tap on a reward's cell does.</summary>
public interface IRewardInfoPresenterRegistry
{
    void Prepare(Reward reward, RewardView view);
}
