using Brightloom.Engine.Physics;
using Brightloom.Vantra.Battle.Show.Feedback;
using Brightloom.Vantra.Battle.Show.Looks;
using Brightloom.Vantra.Battle.Show.Sounds;

namespace Brightloom.Vantra.Battle;

/// <summary>The rules of the battle in the order in which every frame applies them. A new system gets its line here.</summary>
internal static class FrameOrder
{
    /// <param name="isShown">Off: systems that only draw and sound are left out.</param>
    public static void Fill(SystemGroup frame, bool isShown)
    {
        // What was asked for at the end of the last frame happens, and newcomers get what they need.
        frame.Add<BeginFrame>();
        frame.Add<CreateEntityRandomSystem>();
        frame.Add<OverrideEnemiesValuesSystem>();

        frame.Add<AdjustDamageSystem>();

        // (Waves send their enemies here.) Enemies call others.
        frame.Add<SummonEnemySystem>();

        // Which touches of the last step still hurt, and which shots they use up.
        frame.Add<MarkOutdatedCollisionsSystem>();
        frame.Add<AutoDestroyOnCollisionSystem>();
        frame.Add<DetectDamagingCollisionSystem>();
        frame.Add<DestroyOnCollisionSystem>();
        frame.Add<DestroyOnCollisionHitCountEndedSystem>();
        frame.Add<ClearSkipDamageBufferSystem>();

        // Everybody takes a step: the hero first, as the others run after him.
        frame.Add<GetPlayerInputSystem>();
        frame.Add<MovePlayerSystem>();
        frame.Add<MoveEnemySystem>();
        frame.Add<PushInDirectionSystem>();
        frame.Add<PhysicsSystem>();
        frame.Add<TrackPlayerMoveDeltaSystem>();
        frame.Add<CalculatePlayerWasInMovementSystem>();
        frame.Add<RemoveMovementFreezeSystem>();

        frame.Add<SlowFieldSystem>();

        // Shots, weapons and whatever else flies its own way.
        frame.Add<MoveWithPlayerSystem>();
        frame.Add<ChangeToPlayerDirectionSystem>();
        frame.Add<BounceFromLevelBoundariesSystem>();
        frame.Add<BounceInRectSystem>();
        frame.Add<BounceInCircleSystem>();
        frame.Add<TurnToTargetSystem>();
        frame.Add<TimeBasedRotateToTargetFactorSystem>();
        frame.Add<HuntSystem>();
        frame.Add<MoveDirectedObjectsSystem>();
        frame.Add<AddPlayerMoveDeltaSystem>();
        frame.Add<DestroyWhenNearTargetSystem>();
        frame.Add<RotateAroundPlayerSystem>();
        frame.Add<RotateAroundPointSystem>();
        frame.Add<RotationSystem>();
        frame.Add<RotateToPlayerSystem>();
        frame.Add<RotateWithPlayerSystem>();
        frame.Add<LookAtMovingDirectionSystem>();

        // The hero's stats as they are from now on.
        frame.Add<SetModifierOnceSystem>();
        frame.Add<SetModifierSystem>();
        frame.Add<GrowWithSkillRangeSystem>();
        frame.Add<GrowInSystem>();
        frame.Add<SkillSpeedAndDurationSystem>();
        frame.Add<RegenerationSystem>();
        frame.Add<HealPlayerSystem>();
        frame.Add<GrowExperienceSystem>();

        // Touches hurt.
        frame.Add<ClearDamageInflictedBufferSystem>();
        frame.Add<ClearFrameActualDamageSystem>();
        frame.Add<ClearOutdatedCollisionsSystem>();
        frame.Add<DamageOnCollisionSystem>();
        frame.Add<HurtsAtFirstSystem>();
        frame.Add<HealAfterDealingDamageSystem>();
        frame.Add<ProcessImpulsesSystem>();

        frame.Add<BreakShieldsSystem>();
        frame.Add<PreventPlayerDeathSystem>();
        frame.Add<RevivePlayerSystem>();
        frame.Add<TransformSystem>();

        // Enemies choose what to do next. Weapons aim and fire.
        frame.Add<RunAtPlayerSystem>();
        frame.Add<AimSystem>();
        frame.Add<FireWeaponsSystem>();
        frame.Add<ReleaseShuttlesSystem>();
        frame.Add<SkipDamageWeaponSystem>();
        frame.Add<BounceOnHitSystem>();
        frame.Add<DelayBeforeDestroyOnCollisionSystem>();
        frame.Add<EntityLifetimeSystem>();
        frame.Add<RespawnSystem>();
        frame.Add<SkillObjectsSystem>();
        frame.Add<EndSimulation>();

        // Whoever is marked to be destroyed is still there: what its death brings about belongs here.
        // (Drops, grade skills.)
        frame.Add<DestroyWithSystem>();
        frame.Add<SpawnOnEndSystem>();
        frame.Add<ResetTimerOnDestroySystem>();
        frame.Add<ClearFrameHealingSystem>();
        if (isShown)
        {
            frame.Add<PlayHitSoundsSystem>();
            frame.Add<PlayEntitySoundsSystem>();
            frame.Add<LeaveRemainsSystem>();
        }

        frame.Add<DestroyMarkedEntitiesSystem>();

        // How it all looks.
        frame.Add<AdvanceCurveTimersSystem>();
        if (isShown)
        {
            frame.Add<MovePlayerAnimationSystem>();
            frame.Add<FlipWithPlayerSystem>();
            frame.Add<DisableRenderingOnStopMovingSystem>();
            frame.Add<LookAtPlayerSystem>();
            frame.Add<FrameAnimationSystem>();
            frame.Add<FlyInArcSystem>();
            frame.Add<WarnBeforeRushSystem>();
            frame.Add<WarnBeforeSummonsSystem>();
            frame.Add<BodyLanguageSystem>();
            frame.Add<ShowShieldsSystem>();
            frame.Add<ShowSlownessSystem>();
            frame.Add<ShowRevivalSystem>();
            frame.Add<ShowLevelUpSystem>();
            frame.Add<LookChangeSystem>();
            frame.Add<ShrinkAtEndSystem>();
            frame.Add<UnravelSystem>();
            frame.Add<ShowNumbersSystem>();
            frame.Add<FeelWoundsSystem>();
        }
    }
}
