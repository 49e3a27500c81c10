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
        stat.Total = (float)stat.Parts.Values.Sum(static part => (double)part);
        return stat.Total;
    }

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
