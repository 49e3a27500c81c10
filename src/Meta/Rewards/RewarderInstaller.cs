/*
 * Registers the factory for reward configurations as a singleton, and at launch the converter for
 * them.
 */
namespace Brightloom.Vantra.Meta.Rewards;

/// <summary>Binds what any reward needs, and lets configurations hold rewards.</summary>
[Install]
internal sealed class RewarderInstaller : ModuleInstaller<RewarderInstaller.Launcher>
{
    public override void Install(IServicesRegistry services) =>
        services.Add<IRewardConfigFactory>().ImplementedBy<RewardConfigFactory>().AsSingleton();

    internal sealed class Launcher(IConfigsConfigurator configurations) : ModuleLauncher
    {
        /// <summary>
        /// Configurations that hold rewards need this converter, so they can be read only after
        /// Launch.
        /// </summary>
        public override void Launch() => configurations.RegisterConverter(new RewardConfigsConverter());
    }
}
