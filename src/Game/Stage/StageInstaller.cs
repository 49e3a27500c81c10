/*
 * Registers the services of a stage in two scopes: a few for the whole application, the rest for
 * the scene named "Stage". The scene's installer first binds what the simulation, the single stage
 * and the full game share, then narrows down by environment. Under simulation it ends there;
 * otherwise it adds the player's own input and choices, and after that one of two sets for weapon,
 * exit and battle end. Several classes are bound to the same listener contract, and the start
 * commands take such listeners as lists, so a new listener needs only another line here.
 */
using Brightloom.Vantra.Analytics.Performance;
using Brightloom.Vantra.Battle.Effects;
using Brightloom.Vantra.Battle.Rules.Bosses;
using Brightloom.Vantra.Battle.Rules.Drops;
using Brightloom.Vantra.Battle.Rules.Episodes;
using Brightloom.Vantra.Battle.Rules.Player;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Battle.Rules.Skills;
using Brightloom.Vantra.Battle.Rules.Wheels;
using Brightloom.Vantra.Battle.Show.Cards;
using Brightloom.Vantra.Battle.Show.Controls;
using Brightloom.Vantra.Battle.Show.Wheels;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Flow.Environments;
using Brightloom.Vantra.Meta.Equipment.GradeSkills;
using Brightloom.Vantra.Meta.Growth;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Tools.Screens.Starter;
using Brightloom.Vantra.Tools.StageDebug;
using Brightloom.Vantra.Tutorial.FirstNight;
using Keystave;
using Keystave.Scenes;

namespace Brightloom.Vantra.Stage;

/// <summary>Binds what the whole application knows of the stage.</summary>
[Install]
public sealed class StageInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services)
    {
        // One singleton stands behind both contracts, so what is raised through the one and what
        // is reached through the other meet in the same emitter.
        services.Add<IStageEventEmitter, IStageEventsInvoker>().ImplementedBy<StageEventEmitter>().AsSingleton();
        services.Add<PlayerStartingStats>().ImplementedBy<PlayerStartingStats>().AsSingleton();
    }
}

/// <summary>Binds what leads through one run.</summary>
[Install]
internal sealed class StageSceneInstaller(IEnvironmentChecker environment) : SceneContextInstaller
{
    public override string SceneName => "Stage";

    public override void Install(IServicesRegistry services)
    {
        // Bound under its class as well as its interface, because StageSetup has the class itself
        // injected and hands itself to StartStage.
        services.Add<StageFlow, IStageFlow>().ImplementedBy<StageFlow>().AsSingleton();
        services.Add<BattleModeProcessorsRegistry>().ImplementedBy<BattleModeProcessorsRegistry>().AsSingleton();
        services.Add<BattleEndProcessorRegistry>().ImplementedBy<BattleEndProcessorRegistry>().AsSingleton();
        services.Add<RevivalOffer>().ImplementedBy<RevivalOffer>().AsSingleton();
        services.Add<StageEnding, IBossDeathListener>().ImplementedBy<StageEnding>().AsSingleton();
        services.Add<IStageRewardsProvider>().ImplementedBy<StageRewardsProvider>().AsSingleton();
        services.Add<IBossLoot>().ImplementedBy<EpisodeBossLoot>().AsSingleton();
        services.Add<ISupplyGoldProvider>().ImplementedBy<EpisodeSupplies>().AsSingleton();
        services.Add<IGamePause>().ImplementedBy<GamePause>().AsSingleton();
        // A starting listener, not a started one: NotifyStageStartedCommand awaits the starting
        // group before it tells the started group.
        services.Add<IStageStartingListener>().ImplementedBy<EpisodeStatisticsCollector>().AsSingleton();
        // The start of the stage is its moment to subscribe to the battle's GameOver and Revived
        // events; the request to revive reaches it directly through the second contract.
        services.Add<IStageStartedListener, IReviveRequestListener>().ImplementedBy<SoundDeathListener>().AsSingleton();
        services.Add<IBossFightListener, IBossDeathListener>().ImplementedBy<BossLog>().AsSingleton();
        services.Add<IBossFightListener>().ImplementedBy<SoundBossListener>().AsSingleton();
        services.Add<ISkillActivationListener>().ImplementedBy<SoundSkillActivationListener>().AsSingleton();
        services.Add<IGamePauseListener>().ImplementedBy<PauseSoundOnGamePause>().AsSingleton();
        services.Add<IStageEndPostProcessor>().ImplementedBy<SoundStageEndPostProcessor>().AsSingleton();
        services.Add<IStageStartedListener>().ImplementedBy<ActiveGradeSkillsSpawner>().AsSingleton();
        services.Add<IStageEndPreProcessor>().ImplementedBy<OpenExportPlayerDamageWindowStageEndPreProcessor>().AsSingleton();
        services.Add<IPlayerDamageExporter>().ImplementedBy<CsvPlayerDamageExporter>().AsSingleton();
        // Under simulation nothing below is bound, neither steering nor weapon selector, exit
        // handler or battle end processor. What a simulated run needs as well must therefore stand
        // above this check.
        if (environment.IsCurrentEnvironment<SimulationStageEnvironment>())
        {
            // Who plays there, and what comes of it, says the simulation.
            return;
        }

        // StageSetup tests for exactly this class when it decides on the virtual joystick; with
        // another steering source no joystick is drawn.
        services.Add<ISteeringSource>().ImplementedBy<PlayerSteering>().AsSingleton();
        services.Add<ISkillsSelectorHandler>().ImplementedBy<SkillsSelectorHandler>().AsSingleton();
        services.Add<IWheelHandler>().ImplementedBy<WheelHandler>().AsSingleton();
        services.Add<IStagePreProcessor>().ImplementedBy<PerksStagePreProcessor>().AsSingleton();
        if (environment.IsCurrentEnvironment<SingleStageEnvironment>())
        {
            // Asks through the ISkillsSelectorHandler bound above. If the answer is null, no
            // weapon is activated.
            services.Add<IWeaponSelector>().ImplementedBy<ManualWeaponSelector>().AsSingleton();
            services.Add<IStageExitHandler>().ImplementedBy<ReturnToStarterExitHandler>().AsSingleton();
            services.Add<IBattleEndProcessor>().ImplementedBy<DefaultBattleEndProcessor>().AsSingleton();
            services.Add<IBattleModeProcessor, IAdditionalBossProvider>().ImplementedBy<SampleModeProcessor>().AsSingleton();
        }
        else
        {
            // Asks nobody: it maps the set number of the worn weapon to a skill, and falls back to
            // the dart when no weapon is worn or the set is not listed.
            services.Add<IWeaponSelector>().ImplementedBy<OutfitWeaponSelector>().AsSingleton();
            services.Add<IStageExitHandler>().ImplementedBy<ReturnToLobbyExitHandler>().AsSingleton();
            // Three processors share this contract and tell by CanProcess which stage is theirs;
            // the one for trials accepts only stages in TrialsBattleMode. A mode with its own
            // ending needs a further registration here.
            services.Add<IBattleEndProcessor>().ImplementedBy<RewardingBattleEndProcessor>().AsSingleton();
            services.Add<IBattleEndProcessor>().ImplementedBy<TrialsBattleEndProcessor>().AsSingleton();
            services.Add<IBattleEndProcessor>().ImplementedBy<TutorialBattleEndProcessor>().AsSingleton();
            services.Add<IGameStageTimeProcessor>().ImplementedBy<StagePerformanceTracker>().AsSingleton();
        }
    }
}
