/*
 * Registers the level-up rewarder as a singleton, so the packs it remembers between registering
 * and giving are shared.
 */
namespace Brightloom.Vantra.Meta.Experience;

[Install]
internal sealed class ExperienceInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services) =>
        services.Add<IPlayerLevelUpRewarder>().ImplementedBy<PlayerLevelUpRewarder>().AsSingleton();
}
