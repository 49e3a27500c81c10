/*
 * Hands the view to the highest-priority presenter that accepts the reward; if none does, the view
 * is left as it was.
 */
namespace Brightloom.Vantra.Meta.Rewards.Info;

/// <inheritdoc cref="IRewardInfoPresenterRegistry"/>
internal sealed class RewardInfoPresenter(IReadOnlyList<IRewardInfoPresenter> presenters) : IRewardInfoPresenterRegistry
{
    public void Prepare(Reward reward, RewardView view) =>
        presenters.Where(presenter => presenter.CanPresent(reward)).MaxBy(presenter => presenter.Priority)?.Prepare(reward, view);
}
