namespace Brightloom.Vantra.Battle.Rules.Stats;

/// <summary>The hero's values that skills, perks and worn items change during a run.</summary>
public enum ModifierType
{
    MaxHP,
    DamageReductionMelee,
    DamageReductionProjectile,
    AttackDamage,
    GoldIncome,
    LootRange,
    Healing,
    MoveSpeed,
    Cooldown,
    Rate,
    SkillDuration,
    SkillSpeed,
    SkillRange,
    CritChance,
    CritMultiplier,
    AttackDamageToElite,
    InstantKillChance,
    ExperienceIncome,
}
