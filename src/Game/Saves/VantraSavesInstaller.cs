/*
 * Connects the game to the save system in two steps: Install registers SaveNotifier as the
 * listener for save notices, and Launcher then teaches the save JSON to handle reward configs.
 */
using Brightloom.Vantra.Meta.Rewards.Model;
using Keystave.Saves;
using Keystave.Saves.Format;

namespace Brightloom.Vantra.Saves;

/// <summary>What this game adds to the save system.</summary>
public sealed class VantraSavesInstaller : ModuleInstaller<VantraSavesInstaller.Launcher>
{
    public override void Install(IServicesRegistry services) =>
        services.Add<ISaveNoticeListener>().ImplementedBy<SaveNotifier>().AsSingleton();

    public sealed class Launcher(ISaveJson json) : ModuleLauncher
    {
        /// <summary>
        /// Saves that hold reward configs depend on this converter, so it has to be added before
        /// they are read or written.
        /// </summary>
        public override void Launch() => json.AddConverter(new RewardConfigsConverter());
    }
}
