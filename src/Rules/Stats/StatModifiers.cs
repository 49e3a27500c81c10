namespace Brightloom.Vantra.Battle.Rules.Stats;

/// <summary>
/// Keeps what every source adds to each of the hero's values in this run. Read totals here; to change one, ask
/// <see cref="SetModifierSystem"/>, which also brings it to the hero.
/// </summary>
public sealed class StatModifiers
{
    private static readonly int Types = Enum.GetValues<ModifierType>().Length;

    private readonly Stat[] player = CreateStats();
    private readonly Stat[] weapon = CreateStats();

    /// <summary>The sum over all sources; 0 if nothing changes this value.</summary>
    public float Get(ModifierType type, bool isWeapon = false) => StatsOf(isWeapon)[(int)type].Total;

    /// <summary>What holds for the main weapon: the hero's own value and that of the weapon.</summary>
    public float GetForMainWeapon(ModifierType type) => Clamp(type, Get(type) + Get(type, isWeapon: true));

    /// <summary>What one source contributes.</summary>
    public float GetFor(ModifierType type, string changer, bool isWeapon = false) =>
        StatsOf(isWeapon)[(int)type].Parts.GetValueOrDefault(changer);

    /// <summary>Returns the new total.</summary>
    public float Modify(in StatChange change)
    {
        ref Stat stat = ref StatsOf(change.IsWeapon)[(int)change.Type];
        stat.Parts[change.Changer] = change.How switch
        {
            ModifyingType.Replace => change.Value,
            ModifyingType.Add => stat.Parts.GetValueOrDefault(change.Changer) + change.Value,
            _ => throw new ArgumentOutOfRangeException(nameof(change), change.How, "A value can be replaced or added to."),
        };
        double sum = 0;
        foreach (float part in stat.Parts.Values)
        {
            sum += part;
        }

        stat.Total = Clamp(change.Type, (float)sum);
        return stat.Total;
    }

    /// <summary>However much comes together: no wait, way, size or life vanishes, no damage heals, and no income costs anything.</summary>
    private static float Clamp(ModifierType type, float total) => type switch
    {
        ModifierType.DamageReductionMelee or ModifierType.DamageReductionProjectile => Math.Min(total, 1),
        ModifierType.Cooldown or ModifierType.Rate or ModifierType.SkillDuration or ModifierType.SkillSpeed
            or ModifierType.SkillRange or ModifierType.MoveSpeed or ModifierType.MaxHP => Math.Max(total, -0.9f),
        _ => Math.Max(total, -1),
    };

    private static Stat[] CreateStats()
    {
        var stats = new Stat[Types];
        foreach (ref Stat stat in stats.AsSpan())
        {
            stat.Parts = [];
        }

        return stats;
    }

    private Stat[] StatsOf(bool isWeapon) => isWeapon ? weapon : player;

    private struct Stat
    {
        public Dictionary<string, float> Parts;
        public float Total;
    }
}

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

public enum ModifyingType
{
    /// <summary>The changer's value takes the place of the one it gave before.</summary>
    Replace,

    /// <summary>It is added to the one the changer gave before.</summary>
    Add,
}

/// <summary>A request to <see cref="SetModifierSystem"/>.</summary>
/// <param name="Changer">Names the source; each source has one value for each type.</param>
/// <param name="IsWeapon">Concerns only the main weapon's shots.</param>
public readonly record struct StatChange(
    ModifierType Type, float Value, string Changer, ModifyingType How = ModifyingType.Replace, bool IsWeapon = false);
