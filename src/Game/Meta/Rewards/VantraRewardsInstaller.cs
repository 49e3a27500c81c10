using Brightloom.Vantra.Meta.Rewards.Granting;
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Vantra.Meta.Rewards;

/// <summary>Binds how this game shows rewards and what it makes of them.</summary>
[Install]
internal sealed class VantraRewardsInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services)
    {
        services.Add<IRewardsPresenter>().ImplementedBy<DefaultRewardsPresenter>().AsSingleton();
        services.Add<IRewardsPreprocessor>().ImplementedBy<RewardsReplacingPreprocessor>().AsSingleton();
    }
}
