namespace Brightloom.Vantra.Battle.Rules.Characters;

/// <summary>The hero's attack, on which the damage of all weapons is based.</summary>
public struct PlayerAttackReference
{
    public float AttackWithoutModifier;

    public float Modifier;

    public readonly float Attack => AttackWithoutModifier * (1 + Modifier);
}
