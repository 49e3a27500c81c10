namespace Brightloom.Vantra.Battle.Show.Sounds;

/// <summary>On a shot: how its hits sound instead of like all others.</summary>
public struct HitSound
{
    /// <summary>See <see cref="BattleSounds"/>; null for nothing at all, not even when it beats an elite.</summary>
    public string? Id;
}

/// <summary>
/// Lets blows be heard. The hero's wounds sound only where they matter, from elites and while there is a boss: the
/// nibbling of the crowd would never be silent.
/// </summary>
public sealed class PlayHitSoundsSystem(World world, BattleSounds sounds) : EntitySystem(world)
{
    private const string Hit = "enemy_hit";
    private const string Kill = "enemy_kill";
    private const string EliteHit = "elite_hit";
    private const string EliteKill = "elite_kill";
    private const string PlayerHit = "player_hit";

    private readonly DamageOnCollisionSystem damage = world.Systems.Get<DamageOnCollisionSystem>();
    private readonly Components<HitSound> ownSounds = world.Of<HitSound>();
    private readonly Components<EliteEnemyTag> elites = world.Of<EliteEnemyTag>();
    private readonly Components<BossTag> bosses = world.Of<BossTag>();
    private readonly Components<LaunchedFromWeapon> launched = world.Of<LaunchedFromWeapon>();

    protected override void OnUpdate()
    {
        foreach (ref readonly VisualHit hit in damage.Hits)
        {
            if (hit.HitTeam == TeamId.Player)
            {
                if (bosses.Count > 0 || IsFromElite(hit.ShotEntity))
                {
                    sounds.Play(PlayerHit, hit.Position);
                }

                continue;
            }

            bool isElite = elites.Has(hit.HitEntity);
            if ((ownSounds.TryGet(hit.ShotEntity, out HitSound own) ? own.Id : isElite ? EliteHit : Hit) is not { } id)
            {
                continue;
            }

            sounds.Play(id, hit.Position);
            if (hit.IsDead && !bosses.Has(hit.HitEntity))
            {
                sounds.Play(isElite ? EliteKill : Kill, hit.Position);
            }
        }
    }

    /// <summary>The elite himself, or a weapon that he carries.</summary>
    private bool IsFromElite(Entity dealer) =>
        elites.Has(dealer) || (launched.TryGet(dealer, out LaunchedFromWeapon weapon) && elites.Has(World.ParentOf(weapon.Value)));
}
