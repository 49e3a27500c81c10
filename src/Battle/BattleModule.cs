/*
 * Registers the battle services that aren't tied to a single stage, apart from those of
 * BattleInstaller.
 */
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Vantra.Battle;

/// <summary>Binds what battles share and what outlives them.</summary>
public sealed class BattleModule : ModuleInstaller
{
    public override void Install(IServicesRegistry services)
    {
        // Built here as one instance, so each battle reads the same settings: BattleRun takes
        // IsShown from it when it fills its systems.
        services.Add<BattleSettings>().ImplementedByInstance(new BattleSettings());
        services.Add<ExperienceConfig>().ImplementedBy<ExperienceConfig>().AsSingleton();
        services.Add<IWaveEventsEmitter, IWaveEventsRegister>().ImplementedBy<WaveEventsEmitter>().AsSingleton();
        services.Add<GameStageDirectorHandler>().ImplementedBy<GameStageDirectorHandler>().AsSingleton();
        services.Add<CoreFeatures>().ImplementedBy<CoreFeatures>().AsSingleton();
    }
}
