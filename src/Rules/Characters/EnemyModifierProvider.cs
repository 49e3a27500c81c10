namespace Brightloom.Vantra.Battle.Rules.Characters;

/// <summary>Factors that hold for all enemies that appear in this run; hindrances of the player set them.</summary>
public sealed class EnemyModifierProvider
{
    public float HpModifier { get; set; } = 1;

    public float SpeedModifier { get; set; } = 1;

    public float AttackModifier { get; set; } = 1;
}
