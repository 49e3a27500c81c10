namespace Brightloom.Vantra.Meta.Rewards.Views;

/// <summary>Lets everything that shows rewards be built anew, as when an event changed what is on offer.</summary>
public interface IRewardsRefresher
{
    void RefreshRewardViews();
}

/// <summary>Asks what shows rewards to build itself anew; see <see cref="IRewardsRefresher"/>.</summary>
public interface IRewardViewsRefreshRequester
{
    event Action? RefreshRewardViews;
}

/// <inheritdoc cref="IRewardsRefresher"/>
internal sealed class RewardsRefresher : IRewardsRefresher, IRewardViewsRefreshRequester
{
    private event Action? Requested;

    event Action? IRewardViewsRefreshRequester.RefreshRewardViews
    {
        add => Requested += value;
        remove => Requested -= value;
    }

    public void RefreshRewardViews() => Requested.Raise();
}
