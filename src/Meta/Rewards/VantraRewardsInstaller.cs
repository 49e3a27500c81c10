/*
 * Registers the singletons behind showing rewards: preparing and presenting them, flying them to
 * their goals, and describing their cells. Interfaces that are consumed as lists, such as the
 * animation processors and the info presenters, are extended by adding another binding here.
 */
using Brightloom.Vantra.Meta.Rewards.Presentation;

namespace Brightloom.Vantra.Meta.Rewards;

/// <summary>Binds how this game shows rewards and what it makes of them.</summary>
[Install]
internal sealed class VantraRewardsInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services)
    {
        services.Add<IRewardsPreprocessor>().ImplementedBy<RewardsReplacingPreprocessor>().AsSingleton();
        services.Add<IRewardsPresenter>().ImplementedBy<FullScreenRewardsPresenter>().AsSingleton();
        services.Add<IRewardsPresenter>().ImplementedBy<DefaultRewardsPresenter>().AsSingleton();
        services.Add<IRewardsAnimator>().ImplementedBy<RewardsAnimator>().AsSingleton();
        services.Add<IRewardAnimationProcessor>().ImplementedBy<SoundRewardsProcessor>().AsSingleton();
        services.Add<IRewardGoalsProvider>().ImplementedBy<NaiveRewardGoalsProvider>().AsSingleton();

        services.Add<IRewardViewModelProvider>().ImplementedBy<RewardViewModelProvider>().AsSingleton();
        // Both interfaces have to lead to one object: RefreshRewardViews on the first raises the
        // event that views subscribe to through the second.
        services.Add<IRewardsRefresher, IRewardViewsRefreshRequester>().ImplementedBy<RewardsRefresher>().AsSingleton();

        services.Add<IRewardInfoProvider>().ImplementedBy<RewardInfoProvider>().AsSingleton();
        // Accepts any reward, so it serves those that no other presenter is chosen for.
        services.Add<IRewardInfoPresenter>().ImplementedBy<BubbleInfoPresenter>().AsSingleton();
        // Despite its name this is the registry, which picks among the presenters bound as
        // IRewardInfoPresenter.
        services.Add<IRewardInfoPresenterRegistry>().ImplementedBy<RewardInfoPresenter>().AsSingleton();
        services.Add<IRewardInfoBubbleProvider>().ImplementedBy<RewardInfoBubbleProvider>().AsSingleton();
        services.Add<IRewardsInfoBubbleProvider>().ImplementedBy<RewardsInfoBubbleProvider>().AsSingleton();
    }
}
