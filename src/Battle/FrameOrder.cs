using Brightloom.Engine.Physics;
using Brightloom.Vantra.Battle.Show.Feedback;
using Brightloom.Vantra.Battle.Show.Looks;
using Brightloom.Vantra.Battle.Show.Sounds;

namespace Brightloom.Vantra.Battle;

/// <summary>The rules of the battle in the order in which every frame applies them. A new system gets its line in one of the groups.</summary>
internal static class FrameOrder
{
    /// <param name="isShown">Off: what is only seen and heard is left out.</param>
    public static void Fill(SystemGroup frame, bool isShown)
    {
        frame.Add<BeginFrame>();
        frame.Add<RequestedSystems>();
        frame.Add<SimulationStartSystems>();
        frame.Add<SpawnSystems>();
        frame.Add<TouchSystems>();
        frame.Add<StepSystems>();
        frame.Add<FlightSystems>();
        frame.Add<DropSystems>();
        frame.Add<StatSystems>();
        frame.Add<DamageSystems>();
        frame.Add<TransformSystem>();
        frame.Add<BossSystems>();
        frame.Add<WeaponSystems>();
        frame.Add<EndSimulation>();
        frame.Add<DeathSystems>();
        if (isShown)
        {
            frame.Add<ShowSystems>();
        }

        frame.Add<CleanUpSystems>();
    }
}

/// <summary>All that stands still while the battle is paused.</summary>
internal abstract class PausedSystems(World world) : SystemGroup(world);

/// <summary>What is asked for from outside happens, also during a pause: all systems that work on request.</summary>
internal sealed class RequestedSystems(World world) : SystemGroup(world)
{
    protected override void OnCreate()
    {
        Add<SetUpLevelBorderSystem>();
        Add<InstantiateSpawnerSystem>();
        Add<CompleteWaveSystem>();
        Add<RewindCleanUpDebugSystem>();
        Add<PrepareBossWaveSystem>();
        Add<EndWithBossSystem>();
        Add<InstantiateBoundariesSystem>();
        Add<SpawnBoxDropSystem>();
        Add<CollectAllDropsSystem>();
        Add<SkillObjectsSystem>();
        Add<SetModifierOnceSystem>();
        Add<SetModifierSystem>();
        Add<HealPlayerSystem>();
    }
}

/// <summary>Newcomers get what they need.</summary>
internal sealed class SimulationStartSystems(World world) : PausedSystems(world)
{
    protected override void OnCreate()
    {
        Add<CreateEntityRandomSystem>();
        Add<OverrideEnemiesValuesSystem>();
        Add<TrackWavesSpawnSystem>();
        Add<AdjustDamageSystem>();
    }
}

/// <summary>The timeline starts and stops waves, which send their enemies. Enemies call others.</summary>
internal sealed class SpawnSystems(World world) : PausedSystems(world)
{
    protected override void OnCreate()
    {
        Add<PlayTimelineSystem>();
        Add<SpawnEnemiesSystem>();
        Add<SummonEnemySystem>();
    }
}

/// <summary>Which touches of the last step still hurt, and which shots they use up.</summary>
internal sealed class TouchSystems(World world) : PausedSystems(world)
{
    protected override void OnCreate()
    {
        Add<MarkOutdatedCollisionsSystem>();
        Add<AutoDestroyOnCollisionSystem>();
        Add<DetectDamagingCollisionSystem>();
        Add<DestroyOnCollisionSystem>();
        Add<DestroyOnCollisionHitCountEndedSystem>();
        Add<ClearSkipDamageBufferSystem>();
    }
}

/// <summary>Everybody takes a step: the hero first, as the others run after him.</summary>
internal sealed class StepSystems(World world) : PausedSystems(world)
{
    protected override void OnCreate()
    {
        Add<GetPlayerInputSystem>();
        Add<MovePlayerSystem>();
        Add<MoveEnemySystem>();
        Add<PushInDirectionSystem>();
        Add<PhysicsSystem>();
        Add<TrackPlayerMoveDeltaSystem>();
        Add<CalculatePlayerWasInMovementSystem>();
        Add<CalculatePlayerTileSystem>();
        Add<MoveSeenAreaSystem>();
        Add<RemoveMovementFreezeSystem>();
        Add<SlowFieldSystem>();
    }
}

/// <summary>Shots, weapons and whatever else flies its own way.</summary>
internal sealed class FlightSystems(World world) : PausedSystems(world)
{
    protected override void OnCreate()
    {
        Add<MoveWithPlayerSystem>();
        Add<ChangeToPlayerDirectionSystem>();
        Add<BounceFromLevelBoundariesSystem>();
        Add<BounceInRectSystem>();
        Add<BounceInCircleSystem>();
        Add<BounceFromBossBoundariesSystem>();
        Add<TurnToTargetSystem>();
        Add<TimeBasedRotateToTargetFactorSystem>();
        Add<HuntSystem>();
        Add<MoveDirectedObjectsSystem>();
        Add<AddPlayerMoveDeltaSystem>();
        Add<DestroyWhenNearTargetSystem>();
        Add<RotateAroundPlayerSystem>();
        Add<RotateAroundPointSystem>();
        Add<RotationSystem>();
        Add<RotateToPlayerSystem>();
        Add<RotateWithPlayerSystem>();
        Add<LookAtMovingDirectionSystem>();
    }
}

/// <summary>What the fallen left lands, rests and comes to the hero.</summary>
internal sealed class DropSystems(World world) : PausedSystems(world)
{
    protected override void OnCreate()
    {
        Add<SpawnDropSystem>();
        Add<AnimateSpawnElementSystem>();
        Add<CollectDropsSystem>();
        Add<CollectAllAutoCollectSystem>();
        Add<PickUpDropsSystem>();
    }
}

/// <summary>What the hero's stats make of his shots and of himself.</summary>
internal sealed class StatSystems(World world) : PausedSystems(world)
{
    protected override void OnCreate()
    {
        Add<GrowWithSkillRangeSystem>();
        Add<GrowInSystem>();
        Add<SkillSpeedAndDurationSystem>();
        Add<RegenerationSystem>();
        Add<GrowExperienceSystem>();
    }
}

/// <summary>Touches hurt. Who has another life comes back.</summary>
internal sealed class DamageSystems(World world) : PausedSystems(world)
{
    protected override void OnCreate()
    {
        Add<ClearDamageInflictedBufferSystem>();
        Add<ClearFrameActualDamageSystem>();
        Add<ClearOutdatedCollisionsSystem>();
        Add<DamageOnCollisionSystem>();
        Add<HurtsAtFirstSystem>();
        Add<HealAfterDealingDamageSystem>();
        Add<ProcessImpulsesSystem>();
        Add<BreakShieldsSystem>();
        Add<PreventPlayerDeathSystem>();
        Add<RevivePlayerSystem>();
    }
}

/// <summary>Bosses go from state to state.</summary>
internal sealed class BossSystems(World world) : PausedSystems(world)
{
    protected override void OnCreate()
    {
        Add<SwitchBossesStatesSystem>();
        Add<ProcessBossIdleStateSystem>();
        Add<ProcessShowNoticeStateSystem>();
        Add<ActivateWeaponStateSystem>();
        Add<RunAtPlayerStateSystem>();
        Add<JumpStateSystem>();
        Add<DiveStateSystem>();
        Add<ActivateWeaponAndRunStateSystem>();
    }
}

/// <summary>Enemies choose what to do next. Weapons aim and fire. Whose time has come, or who fell behind, goes.</summary>
internal sealed class WeaponSystems(World world) : PausedSystems(world)
{
    protected override void OnCreate()
    {
        Add<RunAtPlayerSystem>();
        Add<AimSystem>();
        Add<FireWeaponsSystem>();
        Add<ReleaseShuttlesSystem>();
        Add<SkipDamageWeaponSystem>();
        Add<BounceOnHitSystem>();
        Add<DelayBeforeDestroyOnCollisionSystem>();
        Add<EntityLifetimeSystem>();
        Add<RespawnSystem>();
        Add<DespawnEnemiesSystem>();
    }
}

/// <summary>Whoever is marked to be destroyed is still there: what its death brings about belongs here.</summary>
internal sealed class DeathSystems(World world) : PausedSystems(world)
{
    protected override void OnCreate()
    {
        Add<GradeSkillsSystem>();
        Add<CheckPlayerIsAliveSystem>();
        Add<SpawnBossLootSystem>();
        Add<DetectBossDeathSystem>();
        Add<SpawnExpOnDeathSystem>();
        Add<PrepareDropSpawnSystem>();
        Add<OpenBoxesSystem>();
        Add<DestroyWithSystem>();
        Add<SpawnOnEndSystem>();
        Add<ResetTimerOnDestroySystem>();
        Add<ClearFrameHealingSystem>();
    }
}

/// <summary>How it all looks and sounds. No rule may depend on these: where nobody looks, they are missing.</summary>
internal sealed class ShowSystems(World world) : PausedSystems(world)
{
    protected override void OnCreate()
    {
        Add<PlayHitSoundsSystem>();
        Add<PlayEntitySoundsSystem>();
        Add<PlayBossSoundsSystem>();
        Add<LeaveRemainsSystem>();
        Add<MovePlayerAnimationSystem>();
        Add<FlipWithPlayerSystem>();
        Add<DisableRenderingOnStopMovingSystem>();
        Add<LookAtPlayerSystem>();
        Add<FrameAnimationSystem>();
        Add<FlyInArcSystem>();
        Add<WarnBeforeRushSystem>();
        Add<WarnBeforeSummonsSystem>();
        Add<RunningSystem>();
        Add<ShowBossesSystem>();
        Add<BodyLanguageSystem>();
        Add<ShowBossArrivalSystem>();
        Add<KeepHeadwearOnSystem>();
        Add<SparkAtHitsSystem>();
        Add<ShowShieldsSystem>();
        Add<ShowSlownessSystem>();
        Add<ShowGradeSkillsSystem>();
        Add<ShowRevivalSystem>();
        Add<ShowDropsSystem>();
        Add<ShowPickUpsSystem>();
        Add<LookChangeSystem>();
        Add<ShrinkAtEndSystem>();
        Add<UnravelSystem>();
        Add<SlowMotionSystem>();
        Add<ShowNumbersSystem>();
        Add<FeelWoundsSystem>();
    }
}

/// <summary>Who was marked, ends.</summary>
internal sealed class CleanUpSystems(World world) : PausedSystems(world)
{
    protected override void OnCreate()
    {
        Add<TrackWavesDestroySystem>();
        Add<DestroyMarkedEntitiesSystem>();
    }
}
