/*
 * Lists the skills that raise the hero's values or heal him, with one design for each level.
 * SkillTemplates picks a level's design and calls Create, which returns a template with the
 * components that do the work; it then adds the SkillTag and caches the result.
 */
using Brightloom.Engine.Drawing;

namespace Brightloom.Vantra.Battle.Content.Skills;

/// <summary>The skills that make the hero better.</summary>
internal static class Passives
{
    /// <summary>
    /// The last two entries list their levels by hand and skip the level check in SkillTable.Of, so
    /// keep one number for each level: SkillTemplates reads Levels[level - 1].
    /// </summary>
    public static SkillTable[] All { get; } =
    [
        Of(SkillTypes.IncreaseAttack, 0.1f, ModifierType.AttackDamage),
        Of(SkillTypes.IncreaseMoveSpeed, 0.1f, ModifierType.MoveSpeed),
        Of(SkillTypes.ReduceEnemyDamage, 0.1f, ModifierType.DamageReductionMelee, ModifierType.DamageReductionProjectile),
        Of(SkillTypes.IncreaseGoldIncome, 0.08f, ModifierType.GoldIncome),
        Of(SkillTypes.IncreaseExperienceIncome, 0.08f, ModifierType.ExperienceIncome),
        Of(SkillTypes.IncreaseSkillRange, 0.12f, ModifierType.SkillRange),
        Of(SkillTypes.IncreaseSkillSpeed, 0.12f, ModifierType.SkillSpeed),
        Of(SkillTypes.ReduceCooldown, -0.08f, ModifierType.Cooldown),
        Of(SkillTypes.UpdateSkillDuration, 0.15f, ModifierType.SkillDuration),
        Of(SkillTypes.UpdateMaxHp, 0.15f, ModifierType.MaxHP),
        new(SkillTypes.IncreaseLootRange, [.. new[] { 0.5f, 1, 1.5f, 2, 3 }.Select(share => new StatDesign(share, ModifierType.LootRange))]),
        new(SkillTypes.RestoreHp, [.. new[] { 1, 2, 3, 4, 5 }.Select(percent => new RegenerationDesign(percent, Seconds: 5))]),
    ];

    /// <summary>
    /// Grows in equal steps and holds the total for a level, not the gain over the one before: 0.08
    /// gives 0.24 at level three, and -0.08 gives -0.24.
    /// </summary>
    private static SkillTable Of(SkillType type, float eachLevel, params ModifierType[] stats) =>
        new(type, [.. Enumerable.Range(1, type.MaxLevel).Select(level => new StatDesign(eachLevel * level, stats))]);
}

/// <summary>A level of a skill that makes the hero better: it sets some of his values.</summary>
public sealed record StatDesign(float Value, params ModifierType[] SetStats) : SkillDesign
{
    /// <summary>
    /// SkillTemplates.StatsOf reads this from the first level only, so the levels of a skill should
    /// name the same stats.
    /// </summary>
    public override IReadOnlyList<ModifierType> Stats => SetStats;

    public override Template Create(SkillType type, IPictures pictures)
    {
        var template = new Template(type.Id);
        foreach (ModifierType stat in SetStats)
        {
            // Each stat gets a child of its own with the same value, so ReduceEnemyDamage makes
            // two children, each with 0.1 at level one.
            template.Child(stat.ToString()).With(new SetModifierOnce { Type = stat, Modifier = Value });
        }

        return template;
    }
}

/// <summary>A level of a skill that heals the hero by some percent of his health every few seconds.</summary>
public sealed record RegenerationDesign(float Percent, float Seconds) : SkillDesign
{
    /// <summary>
    /// Stats stays empty here, as healing sets none of the hero's modifiers.
    /// </summary>
    public override Template Create(SkillType type, IPictures pictures) =>
        new Template(type.Id).With(new Regeneration { Percent = Percent, Cooldown = Seconds });
}
