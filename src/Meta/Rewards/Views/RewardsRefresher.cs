using Brightloom.Engine.Frame;

namespace Brightloom.Vantra.Meta.Rewards.Views;

/// <inheritdoc cref="IRewardsRefresher"/>
internal sealed class RewardsRefresher : IRewardsRefresher, IRewardViewsRefreshRequester
{
    private event Action? Requested;

    event Action? IRewardViewsRefreshRequester.RefreshRewardViews
    {
        add => Requested += value;
        remove => Requested -= value;
    }

    public void RefreshRewardViews() => Handlers.Raise(Requested, "Refreshing rewards");
}
