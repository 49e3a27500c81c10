/*
 * Turns the rows of a summon table into one array of overrides per summoner, sorted by descending
 * WaveId because the lookup in SummonOverridesProvider takes the first entry that fits.
 */
using Keystave.Configuration;

namespace Brightloom.Vantra.Battle.Rules.Waves;

public sealed class SummonConfig : TableConfigFile<SummonInfo>
{
    /// <summary>For <see cref="ISummonOverridesRegistry"/>: by summoner, those of the latest waves first.</summary>
    public OrderedDictionary<string, SummonerOverrides[]> ProvideOverrides() => new(Values
        .GroupBy(row => row.SummonerId)
        .Select(rows => KeyValuePair.Create(rows.Key, rows.OrderByDescending(row => row.WaveId).Select(OverridesOf).ToArray())));

    /// <summary>
    /// Only the four modifiers go along; the experience weights and DropChance stay behind in the
    /// row.
    /// </summary>
    private static SummonerOverrides OverridesOf(SummonInfo row) => new(
        row.SummonId,
        row.WaveId,
        new EnemyOverrides(row.HpModifier, row.DefenceModifier, row.AttackModifier, row.SpeedModifier));
}
