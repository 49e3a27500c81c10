namespace Brightloom.Vantra.Meta.Rewards.Views;

/// <summary>Asks what shows rewards to build itself anew; see <see cref="IRewardsRefresher"/>.</summary>
public interface IRewardViewsRefreshRequester
{
    event Action? RefreshRewardViews;
}
