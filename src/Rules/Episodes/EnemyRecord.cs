namespace Brightloom.Vantra.Battle.Rules.Episodes;

/// <summary>A row about enemies: by which factors they are stronger or weaker than their kind, and what they leave behind.</summary>
public abstract class EnemyRecord : IdRecord
{
    public float HpModifier { get; set; }

    public float DefenceModifier { get; set; }

    public float AttackModifier { get; set; }

    public float SpeedModifier { get; set; }

    public EnemyOverrides Overrides => new(HpModifier, DefenceModifier, AttackModifier, SpeedModifier);

    public float TinyXpWeight { get; set; }

    public float SimpleXpWeight { get; set; }

    public float BigXpWeight { get; set; }

    public float GoldXpWeight { get; set; }

    /// <summary>The share of them that leaves experience.</summary>
    public float DropChance { get; set; }
}
