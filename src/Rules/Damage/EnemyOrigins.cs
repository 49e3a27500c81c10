namespace Brightloom.Vantra.Battle.Rules.Damage;

/// <summary>What comes from an enemy hurts by his strength and counts for his wave.</summary>
internal sealed class EnemyOrigins(World world)
{
    private readonly Components<WaveId> waves = world.Of<WaveId>();
    private readonly Components<ShotWaveNumber> shotWaves = world.Of<ShotWaveNumber>();
    private readonly Components<SummonTag> summons = world.Of<SummonTag>();
    private readonly Components<TeamMarker> teams = world.Of<TeamMarker>();
    private readonly Components<DamageAmount> damages = world.Of<DamageAmount>();
    private readonly Components<KillWithBoss> fighters = world.Of<KillWithBoss>();

    /// <param name="enemy">Himself, or a shot of his.</param>
    public int? WaveOf(Entity enemy) => waves.TryGet(enemy, out WaveId wave) ? wave.Number
        : shotWaves.TryGet(enemy, out ShotWaveNumber shot) ? shot.Value
        : null;

    /// <summary>Tells a shot what is asked of it when its owner may be gone.</summary>
    /// <param name="owner">Whoever fires it or leaves it behind: an enemy, or a shot of his.</param>
    /// <param name="template">Of the shot; it says how many times as strong as its owner it is.</param>
    public void HandOver(Entity owner, Entity shot, Template template, CommandBuffer commands)
    {
        // What the hero's do follows his attack.
        if (teams.TryGet(owner, out TeamMarker team) && team.TeamId == TeamId.Enemy
            && damages.TryGet(owner, out DamageAmount strength) && template.TryGet(out DamageAmount damage))
        {
            commands.Add(shot, damage with { BaseValue = strength.BaseValue });
        }

        if (WaveOf(owner) is { } wave)
        {
            commands.Add(shot, new ShotWaveNumber { Value = wave });
        }

        if (summons.Has(owner))
        {
            commands.Add(shot, default(SummonTag));
        }

        if (fighters.Has(owner))
        {
            commands.Add(shot, default(KillWithBoss));
        }
    }
}

/// <summary>On an enemy's shot: with which wave its owner came, who may be gone by the time it hits.</summary>
public struct ShotWaveNumber
{
    public int Value;
}
