namespace Brightloom.Vantra.Battle.Rules.Characters;

/// <summary>An enemy's values before the stage's difficulty and the fight change them.</summary>
public struct EnemyData
{
    public EnemyOverrides Overrides;

    public EnemyProperties Values;

    public readonly float Hp => Overrides.HpModifier * Values.Hp;

    public readonly float Defense => Overrides.DefenseModifier * Values.Defense;

    public readonly float Attack => Overrides.AttackModifier * Values.Attack;

    public readonly float Speed => Overrides.SpeedModifier * Values.Speed;
}
