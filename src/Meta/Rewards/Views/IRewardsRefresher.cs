namespace Brightloom.Vantra.Meta.Rewards.Views;

/// <summary>Lets everything that shows rewards be built anew, as when an event changed what is on offer.</summary>
public interface IRewardsRefresher
{
    void RefreshRewardViews();
}
