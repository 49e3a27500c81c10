/*
 * Turns the overlaps of the physics into entries in the dealers' lists of touches, which
 * DamageOnCollisionSystem reads to take health. OnUpdate works out who deals and who is hit, or
 * whether two shots met; Touch then refreshes a known entry or rolls a new one.
 * MarkOutdatedCollisionsSystem has to run before this and ClearOutdatedCollisionsSystem after it,
 * since a touch lasts only if its mark is taken off here.
 */
using Brightloom.Engine.Physics;

namespace Brightloom.Vantra.Battle.Rules.Damage;

/// <summary>
/// A sensor around its parent, the hero, that feels the touch of enemies: so the one hero has a sensor instead of
/// thousands of creeps.
/// </summary>
public struct Hurtbox;

/// <summary>Destroys shots that can be destroyed.</summary>
public struct DamageDestroyerTag;

/// <summary>A shot that a <see cref="DamageDestroyerTag"/> destroys.</summary>
public struct DamageDestroyableTag;

/// <summary>Makes <see cref="DamagingCollision"/>s of what the physics saw overlap.</summary>
public sealed class DetectDamagingCollisionSystem(World world, StatModifiers modifiers, CoreFeatures features) : EntitySystem(world)
{
    private readonly HitRoll hitRoll = new(world, modifiers);
    private readonly PhysicsSystem physics = world.Systems.Get<PhysicsSystem>();
    private readonly EndSimulation endSimulation = world.Systems.Get<EndSimulation>();
    private readonly Components<Items<DamagingCollision>> collisions = world.Of<Items<DamagingCollision>>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private readonly Components<Hurtbox> hurtboxes = world.Of<Hurtbox>();
    private readonly Components<HitPoints> healths = world.Of<HitPoints>();
    private readonly Components<TeamMarker> teams = world.Of<TeamMarker>();
    private readonly Components<EnemyTag> enemies = world.Of<EnemyTag>();
    private readonly Components<SummonTag> summons = world.Of<SummonTag>();
    private readonly Components<DamageMarker> markers = world.Of<DamageMarker>();
    private readonly Components<DamageDestroyerTag> destroyers = world.Of<DamageDestroyerTag>();
    private readonly Components<DamageDestroyableTag> destroyables = world.Of<DamageDestroyableTag>();

    protected override void OnUpdate()
    {
        foreach (Overlap overlap in physics.Overlaps)
        {
            // A hurtbox turns the roles round: the sensor belongs to the one who is hit, so the
            // other entity deals, and the touched shape is the sensor's own. Otherwise the sensor
            // is the dealer.
            if (hurtboxes.Has(overlap.Sensor))
            {
                Touch(overlap.Other, World.ParentOf(overlap.Sensor), overlap.SensorShape);
            }
            else if (collisions.Has(overlap.Other) && !healths.Has(overlap.Other))
            {
                // Two shots have met.
                Destroy(overlap.Sensor, overlap.Other);
                // Either of the two may be the destroyer, so both ways are tried; they can also
                // destroy each other.
                Destroy(overlap.Other, overlap.Sensor);
            }
            else
            {
                Touch(overlap.Sensor, overlap.Other, overlap.OtherShape);
            }
        }
    }

    private void Destroy(Entity destroyer, Entity shot)
    {
        if (destroyers.Has(destroyer) && destroyables.Has(shot))
        {
            endSimulation.CreateBuffer().Add(shot, default(DestroyEntityTag));
        }
    }

    private void Touch(Entity dealer, Entity target, int hitShape)
    {
        if (!collisions.Has(dealer) || !transforms.Has(target) || !AreOpponents(dealer, target))
        {
            return;
        }

        Items<DamagingCollision> touches = collisions[dealer];
        // A target has one entry per dealer. Finding it again renews place and time but leaves
        // damage, luck and HitShape as they were when the touch began.
        foreach (ref DamagingCollision known in touches)
        {
            if (known.HitEntity == target)
            {
                known.Position = transforms[target].Point;
                known.Duration += Delta;
                known.Outdated = false;
                return;
            }
        }

        bool isEnemy = enemies.Has(target);
        var collision = new DamagingCollision
        {
            HitEntity = target,
            HitEntityTeamId = teams[target].TeamId,
            Position = transforms[target].Point,
            DamageType = markers.TryGet(dealer, out DamageMarker marker) ? marker.Type : DamageType.Projectile,
            HitShape = hitShape,
            IsSummon = summons.Has(isEnemy ? target : dealer),
        };
        // Rolled once per touch: a base of 10 with multiplier 1 and a critical multiplier of 0.5
        // gives 10 * 2.5 = 25 on a critical hit without stat bonuses, and each later hit of this
        // touch is worth the same.
        hitRoll.Roll(dealer, target, ref collision);
        // Has to follow the roll, which would overwrite the 0. Known touches keep their damage if
        // the feature changes meanwhile.
        if (!features.IsActive(isEnemy ? CoreFeature.AffectDamage : CoreFeature.ReceiveDamage))
        {
            collision.Damage = 0;
        }

        touches.Add(collision);
    }

    /// <summary>
    /// Without a TeamMarker on both sides this is false, so Touch can read the target's team
    /// without asking again.
    /// </summary>
    private bool AreOpponents(Entity dealer, Entity target) => teams.TryGet(dealer, out TeamMarker own)
        && teams.TryGet(target, out TeamMarker other) && own.TeamId != other.TeamId;
}
