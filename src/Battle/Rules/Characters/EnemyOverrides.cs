namespace Brightloom.Vantra.Battle.Rules.Characters;

/// <summary>Factors by which a wave or a summoner changes the values of its enemies.</summary>
public record struct EnemyOverrides(float HpModifier, float DefenseModifier, float AttackModifier, float SpeedModifier)
{
    public static EnemyOverrides Default => new(1, 1, 1, 1);
}
