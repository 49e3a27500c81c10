/*
 * Registers the services of a simulation at two levels. The folder and the starter are bound
 * without condition, while the scene installer fills the scene "Stage" only in the simulation's
 * environment. There it reads the config from that folder, binds what all simulated runs share,
 * and lets MoveBehaviourType decide who steers and who picks skills.
 */
using Brightloom.Vantra.Battle.Rules.Bosses;
using Brightloom.Vantra.Battle.Rules.Drops;
using Brightloom.Vantra.Battle.Rules.Player;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Battle.Rules.Skills;
using Brightloom.Vantra.Battle.Rules.Wheels;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Flow.Environments;
using Brightloom.Vantra.Stage;
using Keystave;
using Keystave.Scenes;

namespace Brightloom.Vantra.Simulation;

/// <summary>
/// Both must be singletons: the folder keeps the config it has read, and the starter keeps the
/// launch task that stops a second run from launching everything again.
/// </summary>
[Install]
internal sealed class SimulationInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services)
    {
        services.Add<SimulationFolder>().ImplementedBy<SimulationFolder>().AsSingleton();
        services.Add<SimulationStarter>().ImplementedBy<SimulationStarter>().AsSingleton();
    }
}

/// <summary>Binds who plays in a simulation, and what becomes of it.</summary>
[Install]
internal sealed class SimulationRunnerSceneInstaller(IEnvironmentChecker environment, SimulationFolder folder, Platform platform) : SceneContextInstaller
{
    public override string SceneName => "Stage";

    public override void Install(IServicesRegistry services)
    {
        // The scene serves the ordinary game too, which must not get a scripted player or the
        // simulation's exit handler.
        if (!environment.IsCurrentEnvironment<SimulationStageEnvironment>())
        {
            return;
        }

        // The first access reads and checks the file, and throws if something is missing. Later
        // ones get the same object, so edits to the file don't reach a simulation that is under
        // way.
        SimulationConfig config = folder.Config;
        services.Add<SimulationConfig>().ImplementedByInstance(config);
        // A seed of 0 is passed on as null, any other as itself. The battle counts as shown only
        // if the platform has a renderer.
        services.Add<BattleSettings>().ImplementedByInstance(
            new BattleSettings(config.SkillSelectionSeed == 0 ? null : (uint)config.SkillSelectionSeed, IsShown: platform.Renderer is not null));
        services.Add<IWeaponSelector>().ImplementedBy<SimulationWeaponSelector>().AsSingleton();
        services.Add<IWheelHandler>().ImplementedBy<WheelOfFortuneSimulation>().AsSingleton();
        services.Add<SimulationWindowsOpenedListener>().ImplementedBy<SimulationWindowsOpenedListener>().AsSingleton();
        // One instance has to stand behind all three interfaces, because the reserve that its
        // drops fill is paid out when it hears of a boss's death.
        services.Add<IDropProcessor, IStageStartedListener, IBossDeathListener>().ImplementedBy<SimulationStageExperience>().AsSingleton();
        services.Add<IBattleEndProcessor>().ImplementedBy<DefaultBattleEndProcessor>().AsSingleton();
        services.Add<IStageEndPostProcessor>().ImplementedBy<SimulationExporter>().AsSingleton();
        services.Add<IStageExitHandler>().ImplementedBy<ReturnToSimulationExitHandler>().AsSingleton();
        // Returns early, so that the bindings below don't add a second steering source and
        // selector. A dodging hero also goes without SimulationSkillsBlocker.
        if (config.MoveBehaviourType == SimulationMoveBehaviourType.Dodging)
        {
            services.Add<ISteeringSource>().ImplementedBy<DodgingPlayer>().AsSingleton();
            services.Add<ISkillsSelectorHandler>().ImplementedBy<SensibleChoice>().AsSingleton();
            return;
        }

        services.Add<ISkillBlocker>().ImplementedBy<SimulationSkillsBlocker>().AsSingleton();
        services.Add<ISkillsSelectorHandler>().ImplementedBy<SimulationSkillsSelectorHandler>().AsSingleton();
        // The config file may hold a number that names no movement, such as 7. The folder's check
        // doesn't look at this value, so it is turned down here.
        services.Add<ISteeringSource>().ImplementedBy(config.MoveBehaviourType switch
        {
            SimulationMoveBehaviourType.Standing => typeof(StandingSimulation),
            SimulationMoveBehaviourType.RunLeft => typeof(RunLeftSimulation),
            SimulationMoveBehaviourType.RunToNearestExp => typeof(RunToNearestExpSimulation),
            _ => throw new ArgumentOutOfRangeException(nameof(config), config.MoveBehaviourType, "Nobody moves like that."),
        }).AsSingleton();
    }
}
