/*
 * Registers the services of the scene named "Stage" with its container. Install goes through one
 * method for each area: view, run, enemies, drops, hero, wheels and statistics. Most services are
 * singletons that the container builds from their types; a few are built here and bound as
 * instances, because they need the screen, the camera or a set-up of their own. Several contracts,
 * such as IDropProcessor, ISpawnables and IBossFightListener, are bound more than once and across
 * these methods, so whoever adds an implementation has to register it under that contract too.
 * BattleRun later creates its systems from the container, so they can ask for what is bound here.
 */
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Motion;
using Brightloom.Vantra.Battle.Content;
using Brightloom.Vantra.Battle.Content.Bosses;
using Brightloom.Vantra.Battle.Content.Skills;
using Brightloom.Vantra.Battle.Show.Arena;
using Brightloom.Vantra.Battle.Show.Cards;
using Brightloom.Vantra.Battle.Show.Feedback;
using Brightloom.Vantra.Battle.Show.Looks;
using Brightloom.Vantra.Battle.Show.Sounds;
using Keystave.Injection;
using Keystave.Modules;
using Keystave.Scenes;

namespace Brightloom.Vantra.Battle;

/// <summary>Binds the services that live as long as one battle.</summary>
[Install]
public sealed class BattleInstaller(Screen screen) : SceneContextInstaller
{
    /// <summary>
    /// Ties these bindings to the scene by its name, so the two have to change together.
    /// </summary>
    public override string SceneName => "Stage";

    /// <summary>
    /// The groups only divide the list by subject. Contracts cross them: IBossFightListener is
    /// bound among the enemies, the drops and the statistics.
    /// </summary>
    public override void Install(IServicesRegistry services)
    {
        AddView(services);
        AddRun(services);
        AddEnemies(services);
        AddDrops(services);
        AddHero(services);
        AddWheels(services);
        AddStatistics(services);
    }

    /// <summary>
    /// Not static like the other groups, as it needs the screen that the installer was given.
    /// </summary>
    private void AddView(IServicesRegistry services)
    {
        // One camera serves the whole battle: the holder, the seen area and the particles below
        // all work with this instance, and it is bound itself too. A second one would let them
        // disagree about what is in view.
        var camera = new Camera(screen);
        var holder = new CameraHolder(camera, screen);
        // Done before the holder is bound, so that nobody gets one that isn't set up.
        holder.SetUp(11);
        services.Add<Camera>().ImplementedByInstance(camera);
        services.Add<CameraHolder, ICameraHolder>().ImplementedByInstance(holder);
        // Takes a function and not a value: the camera is asked again each time, so the area
        // follows it when it moves. A value read here would stay as it was at installation.
        services.Add<SeenArea>().ImplementedByInstance(new SeenArea(() => camera.Seen));
        services.Add<Lantern>().ImplementedBy<Lantern>().AsSingleton();
        services.Add<Spotlight>().ImplementedBy<Spotlight>().AsSingleton();
        services.Add<VisionObscurer>().ImplementedBy<VisionObscurer>().AsSingleton();
        // Reads the view through a function for the same reason as the seen area.
        services.Add<Particles>().ImplementedByInstance(new Particles(layer: 1, () => camera.View));
        services.Add<FollowPlayer>().ImplementedBy<FollowPlayer>().AsSingleton();
        services.Add<BattlePainter>().ImplementedBy<BattlePainter>().AsSingleton();
        services.Add<HeroBars>().ImplementedBy<HeroBars>().AsSingleton();
        services.Add<GradeSkillSigns>().ImplementedBy<GradeSkillSigns>().AsSingleton();
        services.Add<DamageNumbers>().ImplementedBy<DamageNumbers>().AsSingleton();
        services.Add<HeroHand>().ImplementedBy<HeroHand>().AsSingleton();
        services.Add<CameraShake>().ImplementedBy<CameraShake>().AsSingleton();
        services.Add<Alarm>().ImplementedBy<Alarm>().AsSingleton();
        services.Add<BattleSounds>().ImplementedBy<BattleSounds>().AsSingleton();
    }

    /// <summary>The stage, its land and its time.</summary>
    private static void AddRun(IServicesRegistry services)
    {
        // A new world for each installation. BattleRun gets it through its constructor and fills
        // it with systems in Start, so nothing may expect systems in it before that.
        services.Add<World>().ImplementedByInstance(new World());
        // Its constructor takes the world from above, the BattleSettings that BattleModule binds,
        // and the container itself, with which Start creates each system by its type.
        services.Add<BattleRun>().ImplementedBy<BattleRun>().AsSingleton();
        services.Add<BattleRandom>().ImplementedBy<BattleRandom>().AsSingleton();
        services.Add<SafeArea>().ImplementedBy<SafeArea>().AsSingleton();
        services.Add<LevelBoundsSetter>().ImplementedBy<LevelBoundsSetter>().AsSingleton();
        services.Add<StagePlacedObjectsLoader>().ImplementedBy<StagePlacedObjectsLoader>().AsSingleton();
        // Bound under its interface alone, unlike its neighbours, so users have to ask for
        // IWavesHandler.
        services.Add<IWavesHandler>().ImplementedBy<WavesHandler>().AsSingleton();
        services.Add<GameStageDirector, IGameStageDirector>().ImplementedBy<GameStageDirector>().AsSingleton();
        services.Add<AdditionalWaveRegistry>().ImplementedBy<AdditionalWaveRegistry>().AsSingleton();
        services.Add<WaveAnnouncements>().ImplementedBy<WaveAnnouncements>().AsSingleton();
    }

    private static void AddEnemies(IServicesRegistry services)
    {
        services.Add<IEnemyBasicParametersProvider>().ImplementedBy<EnemyBasicParametersProvider>().AsSingleton();
        services.Add<EnemyModifierProvider>().ImplementedBy<EnemyModifierProvider>().AsSingleton();
        // This and the next are the two that are bound as IGameStageTimeProcessor. Each keeps its
        // class as a contract as well, for those who ask for it directly.
        services.Add<StageDifficulty, IGameStageTimeProcessor>().ImplementedBy<StageDifficulty>().AsSingleton();
        services.Add<OverallMaxCreepsProvider, IGameStageTimeProcessor>().ImplementedBy<OverallMaxCreepsProvider>().AsSingleton();
        // One implementation under two interfaces and not under its class: users name the side
        // that they need, the provider or the registry.
        services.Add<ISummonOverridesProvider, ISummonOverridesRegistry>().ImplementedBy<SummonOverridesProvider>().AsSingleton();
        // The first of four bindings of ISpawnables, with boxes, bosses and the fence after it.
        // The class is a contract too, because BossArms takes CreepTemplates itself and gets
        // creeps from it by name, such as "moth" for the boss that calls them.
        services.Add<CreepTemplates, ISpawnables>().ImplementedBy<CreepTemplates>().AsSingleton();
        services.Add<BoxTemplates, ISpawnables>().ImplementedBy<BoxTemplates>().AsSingleton();
        services.Add<BossTemplates, ISpawnables>().ImplementedBy<BossTemplates>().AsSingleton();
        services.Add<Fence, ISpawnables>().ImplementedBy<Fence>().AsSingleton();
        services.Add<BossParametersProvider>().ImplementedBy<BossParametersProvider>().AsSingleton();
        services.Add<BossSoundProvider>().ImplementedBy<BossSoundProvider>().AsSingleton();
        // One of five bindings of IBossFightListener. The others are the event emitter below,
        // DropsHandler, DamageToPlayerProvider and StageBossFightTimeline.
        services.Add<BossInfoProvider, IBossFightListener>().ImplementedBy<BossInfoProvider>().AsSingleton();
        services.Add<BossOnStage>().ImplementedBy<BossOnStage>().AsSingleton();
        services.Add<BossNameProvider>().ImplementedBy<BossNameProvider>().AsSingleton();
        services.Add<BossHpProvider>().ImplementedBy<BossHpProvider>().AsSingleton();
        // Bound both as the emitter and as a listener, and under no class, so it can be replaced
        // without touching those who use it.
        services.Add<IBossFightEventEmitter, IBossFightListener>().ImplementedBy<BossFightEventEmitter>().AsSingleton();
    }

    private static void AddDrops(IServicesRegistry services)
    {
        services.Add<DropTemplates, IDropTemplates>().ImplementedBy<DropTemplates>().AsSingleton();
        services.Add<SpawnDropService, ISpawnDropService>().ImplementedBy<SpawnDropService>().AsSingleton();
        services.Add<BoxSpawner, IBoxSpawner>().ImplementedBy<BoxSpawner>().AsSingleton();
        services.Add<DropsHandler, IBossFightListener>().ImplementedBy<DropsHandler>().AsSingleton();
        // Nine implementations of IDropProcessor follow, one for each kind of drop; a new kind
        // needs a line of its own here. Only this one is bound under its class as well, so only it
        // can be asked for by that.
        services.Add<ExperienceDropProcessor, IDropProcessor>().ImplementedBy<ExperienceDropProcessor>().AsSingleton();
        services.Add<IDropProcessor>().ImplementedBy<GoldDropProcessor>().AsSingleton();
        services.Add<IDropProcessor>().ImplementedBy<HealDropProcessor>().AsSingleton();
        services.Add<IDropProcessor>().ImplementedBy<MagnetDropProcessor>().AsSingleton();
        services.Add<IDropProcessor>().ImplementedBy<BombDropProcessor>().AsSingleton();
        services.Add<IDropProcessor>().ImplementedBy<DraftDropProcessor>().AsSingleton();
        services.Add<IDropProcessor>().ImplementedBy<RandomEquipDropProcessor>().AsSingleton();
        services.Add<IDropProcessor>().ImplementedBy<SkillBoxDropProcessor>().AsSingleton();
        services.Add<IDropProcessor>().ImplementedBy<GoldBoxDropProcessor>().AsSingleton();
        services.Add<AllowedDropProvider>().ImplementedBy<AllowedDropProvider>().AsSingleton();
        services.Add<RandomEquipmentSpawnResolver>().ImplementedBy<RandomEquipmentSpawnResolver>().AsSingleton();
    }

    /// <summary>What he is, has and learns.</summary>
    private static void AddHero(IServicesRegistry services)
    {
        services.Add<StatModifiers>().ImplementedBy<StatModifiers>().AsSingleton();
        services.Add<FallenHero>().ImplementedBy<FallenHero>().AsSingleton();
        services.Add<StageExperience>().ImplementedBy<StageExperience>().AsSingleton();
        services.Add<PlayerGold>().ImplementedBy<PlayerGold>().AsSingleton();
        services.Add<PlayerDraft>().ImplementedBy<PlayerDraft>().AsSingleton();
        services.Add<PlayerRandomEquip>().ImplementedBy<PlayerRandomEquip>().AsSingleton();
        services.Add<PlayerSkills>().ImplementedBy<PlayerSkills>().AsSingleton();
        // Skills and gear are both bound by interface alone, so users don't depend on the classes
        // that hold the templates.
        services.Add<ISkillTemplates>().ImplementedBy<SkillTemplates>().AsSingleton();
        services.Add<AvailableSkills>().ImplementedBy<AvailableSkills>().AsSingleton();
        services.Add<RuntimeSkillSelectorConfig>().ImplementedBy<RuntimeSkillSelectorConfig>().AsSingleton();
        services.Add<SkillsSelector>().ImplementedBy<SkillsSelector>().AsSingleton();
        // The first of two bindings of ILevelUpdatedProcessor; WheelTurns, among the wheels, is
        // the other. A new level concerns both.
        services.Add<ILevelUpdatedProcessor>().ImplementedBy<SelectSkillLevelUpProcessor>().AsSingleton();
        services.Add<SkillsActivator>().ImplementedBy<SkillsActivator>().AsSingleton();
        services.Add<HealBoosterValue>().ImplementedBy<HealBoosterValue>().AsSingleton();
        services.Add<BoosterGiver>().ImplementedBy<BoosterGiver>().AsSingleton();
        services.Add<IGearTemplates>().ImplementedBy<GearTemplates>().AsSingleton();
        // Shares ISkillActivationListener with StageSkillLevelsTimeline in the statistics.
        services.Add<RecentBoosters, ISkillActivationListener>().ImplementedBy<RecentBoosters>().AsSingleton();
    }

    private static void AddWheels(IServicesRegistry services)
    {
        // Bound under its class for those who need the turns, and as a level processor beside the
        // one that selects skills.
        services.Add<WheelTurns, ILevelUpdatedProcessor>().ImplementedBy<WheelTurns>().AsSingleton();
        services.Add<WheelOfFortune>().ImplementedBy<WheelOfFortune>().AsSingleton();
        services.Add<IWheelOfFortuneModeProcessor>().ImplementedBy<DefaultWheelOfFortuneModeProcessor>().AsSingleton();
        services.Add<GoldChest>().ImplementedBy<GoldChest>().AsSingleton();
        // Known only as IStageStartedListener: nothing can ask for the placer by its class.
        services.Add<IStageStartedListener>().ImplementedBy<GoldBoxPlacer>().AsSingleton();
    }

    private static void AddStatistics(IServicesRegistry services)
    {
        services.Add<KilledEnemies>().ImplementedBy<KilledEnemies>().AsSingleton();
        // This and the next two are the bindings of IFrameDamageStatsProcessor. KilledEnemies
        // above is a service of its own and not one of them.
        services.Add<KilledEnemiesProvider, IFrameDamageStatsProcessor>().ImplementedBy<KilledEnemiesProvider>().AsSingleton();
        services.Add<PlayerDamageProvider, IFrameDamageStatsProcessor>().ImplementedBy<PlayerDamageProvider>().AsSingleton();
        // Under three contracts, as it belongs both to the damage of each frame and to the boss
        // fights.
        services.Add<DamageToPlayerProvider, IFrameDamageStatsProcessor, IBossFightListener>().ImplementedBy<DamageToPlayerProvider>().AsSingleton();
        services.Add<RequiredDpsProvider>().ImplementedBy<RequiredDpsProvider>().AsSingleton();
        services.Add<PlayerMovementInfo>().ImplementedBy<PlayerMovementInfo>().AsSingleton();
        services.Add<WavesTracker>().ImplementedBy<WavesTracker>().AsSingleton();
        // Bound as IDropProcessListener, a contract apart from the IDropProcessor of the drops: it
        // listens to the processing and is no kind of drop itself.
        services.Add<DropStageStatistics, IDropProcessListener>().ImplementedBy<DropStageStatistics>().AsSingleton();
        services.Add<StageSkillLevelsTimeline, ISkillActivationListener>().ImplementedBy<StageSkillLevelsTimeline>().AsSingleton();
        services.Add<StageBossFightTimeline, IBossFightListener>().ImplementedBy<StageBossFightTimeline>().AsSingleton();
    }
}
