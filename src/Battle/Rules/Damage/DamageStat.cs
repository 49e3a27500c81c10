namespace Brightloom.Vantra.Battle.Rules.Damage;

/// <summary>A hit as the statistics count it.</summary>
/// <param name="FullDamage">What the hit was worth, before any defence.</param>
/// <param name="Source">The <see cref="DamageSource"/> of whoever dealt it.</param>
/// <param name="WaveNumber">That of the enemy who took or dealt it; -1 for none.</param>
public readonly record struct DamageStat(
    float ActualDamage, float FullDamage, TeamId Victim, string Source, int WaveNumber, bool IsSummon);
