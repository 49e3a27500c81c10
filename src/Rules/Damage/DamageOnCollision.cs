/*
 * Goes through the touches listed on each dealer and takes health from what they touch. A touch
 * first passes the checks in Deal, then Hit lowers the target's HitPoints and marks the dead, and
 * Count books the outcome for the statistics, the target and the weapon. The lists behind Hits and
 * Damaged are emptied when an update begins. Deaths go through a command buffer of EndSimulation,
 * not straight into the world.
 */
using System.Runtime.InteropServices;

namespace Brightloom.Vantra.Battle.Rules.Damage;

/// <summary>A hit as it is to be seen and heard.</summary>
/// <param name="Damage">What the hit was worth, before any defence.</param>
public readonly record struct VisualHit(
    Entity ShotEntity, Entity HitEntity, Vector2 Position, float Damage, bool Critical, bool IsDead, TeamId HitTeam);

/// <summary>Nothing hurts it any more.</summary>
public struct Invincible;

/// <summary>Turns this frame's touches into lost health and, where none is left, into deaths.</summary>
public sealed class DamageOnCollisionSystem(World world, KilledEnemies killedEnemies) : EntitySystem(world)
{
    private const string UnknownSource = "UNKNOWN";

    private readonly List<VisualHit> hits = [];
    private readonly List<DamageStat> stats = [];
    private readonly EndSimulation endSimulation = world.Systems.Get<EndSimulation>();
    private readonly SkipDamageWeaponSystem skipDamage = world.Systems.Get<SkipDamageWeaponSystem>();
    private readonly Query dealers = world.With<Items<DamagingCollision>>();
    private readonly Components<Items<DamagingCollision>> collisions = world.Of<Items<DamagingCollision>>();
    private readonly Components<HitPoints> healths = world.Of<HitPoints>();
    private readonly Components<Shield> shields = world.Of<Shield>();
    private readonly Components<DestroyEntityTag> dying = world.Of<DestroyEntityTag>();
    private readonly Components<Invincible> invincible = world.Of<Invincible>();
    private readonly Components<CollisionHitsToDestroy> hitsToDestroy = world.Of<CollisionHitsToDestroy>();
    private readonly Components<DestroyOnCollision> destroyedByHit = world.Of<DestroyOnCollision>();
    private readonly Components<EliteEnemyTag> elites = world.Of<EliteEnemyTag>();
    private readonly Components<BossTag> bosses = world.Of<BossTag>();
    private readonly Components<PlayerTag> players = world.Of<PlayerTag>();
    private readonly Components<DoNotCountInStatisticsTag> uncounted = world.Of<DoNotCountInStatisticsTag>();
    private readonly Components<FrameReceivedActualDamage> received = world.Of<FrameReceivedActualDamage>();
    private readonly Components<DamageSource> sources = world.Of<DamageSource>();
    private readonly Components<LaunchedFromWeapon> launched = world.Of<LaunchedFromWeapon>();
    private readonly Components<Items<WeaponDamageInflicted>> inflicted = world.Of<Items<WeaponDamageInflicted>>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private readonly EnemyOrigins origins = new(world);
    private CommandBuffer commands;

    /// <summary>Tells the statistics all hits of a frame.</summary>
    public event Action<ReadOnlySpan<DamageStat>>? Damaged;

    /// <summary>What is to be seen and heard of this frame's hits.</summary>
    public ReadOnlySpan<VisualHit> Hits => CollectionsMarshal.AsSpan(hits);

    protected override void OnUpdate()
    {
        // Cleared before the check for the hero, so that without one Hits is empty rather than
        // left over from an earlier frame.
        hits.Clear();
        stats.Clear();
        if (players.Count == 0)
        {
            return;
        }

        commands = endSimulation.CreateBuffer();
        foreach (EntityRow dealer in dealers)
        {
            if (collisions[dealer].Count > 0)
            {
                Deal(dealer);
            }
        }

        if (stats.Count > 0)
        {
            Damaged.Raise(CollectionsMarshal.AsSpan(stats));
        }
    }

    private void Deal(Entity dealer)
    {
        foreach (ref DamagingCollision collision in collisions[dealer])
        {
            Entity target = collision.HitEntity;
            if (collision is { DamageOncePerCollision: true, WasDamagedDuringCollision: true })
            {
                continue;
            }

            // The component is changed in place, so what is used up here stays used up for later
            // touches and frames. With fewer than 1 hit left, the dealer's remaining touches are
            // passed over too.
            if (hitsToDestroy.Has(dealer))
            {
                ref CollisionHitsToDestroy left = ref hitsToDestroy[dealer];
                if (left.Hits < 1)
                {
                    return;
                }

                left.Hit(elites.Has(target), bosses.Has(target));
            }

            // Such a target is passed over before the touch is marked, so a hit that lands once
            // per touch stays open: if Invincible goes while the touch lasts, it can still land.
            if (!healths.Has(target) || dying.Has(target) || invincible.Has(target) || skipDamage.IsSkipped(target, dealer))
            {
                continue;
            }

            // This writes to the entry in the dealer's list, so the mark is still there next
            // frame. It comes before the shield, so a blow that the shield absorbs uses up a
            // once-only touch.
            collision.WasDamagedDuringCollision = true;
            if (shields.Has(target) && shields[target].Absorb())
            {
                continue;
            }

            Hit(dealer, target, collision);
            if (destroyedByHit.Has(dealer))
            {
                return;
            }
        }
    }

    private void Hit(Entity dealer, Entity target, in DamagingCollision collision)
    {
        ref HitPoints health = ref healths[target];
        // The tag for death waits in the command buffer, so a second dealer in the same frame
        // still gets past the check in Deal. Stopping here keeps one death from being registered
        // twice.
        if (!health.IsAlive)
        {
            return;
        }

        float dealt = health.HitWith(collision.Damage, collision.DamageType, collision.InstantKill);
        // Detection sets the damage to 0 when a core feature is off; such a hit isn't shown, but
        // it still reaches the counting below.
        if (collision.Damage > 0)
        {
            hits.Add(new VisualHit(
                dealer, target, collision.Position, collision.Damage, collision.Critical, !health.IsAlive, collision.HitEntityTeamId));
        }

        bool counts = !uncounted.Has(target);
        if (!health.IsAlive)
        {
            if (counts && collision.HitEntityTeamId == TeamId.Enemy)
            {
                killedEnemies.Register(transforms[target].Point);
            }

            commands.Add(target, default(DestroyEntityTag));
        }

        if (counts)
        {
            Count(dealer, target, collision, dealt);
        }
    }

    private void Count(Entity dealer, Entity target, in DamagingCollision collision, float dealt)
    {
        string source = sources.TryGet(dealer, out DamageSource named) ? named.Id : UnknownSource;
        if (received.Has(target))
        {
            received[target].Register(dealt, collision.DamageType, source);
        }

        // The entry goes to the weapon and not to the shot, because HealAfterDealingDamageSystem
        // looks for it there.
        if (launched.TryGet(dealer, out LaunchedFromWeapon weapon) && inflicted.Has(weapon.Value))
        {
            inflicted[weapon.Value].Add(new WeaponDamageInflicted { HitEntity = target, Amount = dealt });
        }

        // The wave is always asked of the enemy's side. If a shot with ShotWaveNumber 3 hits the
        // hero, the victim is no enemy, so the dealer is asked and gives 3; without any wave it is
        // -1. IsDeadly reads the health after the hit.
        stats.Add(new DamageStat(
            dealt,
            collision.Damage,
            collision.HitEntityTeamId,
            source,
            origins.WaveOf(collision.HitEntityTeamId == TeamId.Enemy ? target : dealer) ?? -1,
            collision.IsSummon,
            IsDeadly: !healths[target].IsAlive));
    }
}
