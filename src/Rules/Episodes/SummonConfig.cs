using Keystave.Configuration;

namespace Brightloom.Vantra.Battle.Rules.Episodes;

/// <summary>Whom summoners call, and what becomes of those.</summary>
public sealed class SummonConfig : TableConfigFile<SummonInfo>
{
    /// <summary>For <see cref="ISummonOverridesRegistry"/>: by summoner, those of the latest waves first.</summary>
    public OrderedDictionary<string, SummonerOverrides[]> ProvideOverrides() => new(Values
        .GroupBy(row => row.SummonerId)
        .Select(rows => KeyValuePair.Create(
            rows.Key,
            rows.OrderByDescending(row => row.WaveId).Select(row => new SummonerOverrides(row.SummonId, row.WaveId, row.Overrides)).ToArray())));

    public IEnumerable<SummonDropInfo> ProvideDrop() => Values.Select(row => new SummonDropInfo(
        row.SummonId, row.TinyXpWeight, row.SimpleXpWeight, row.BigXpWeight, row.GoldXpWeight, row.DropChance));
}

/// <summary>How much stronger or weaker one creep is when another one calls it, and what it leaves behind.</summary>
public sealed class SummonInfo : EnemyRecord
{
    /// <summary>The row holds from the wave of this number on, until one with a higher number does.</summary>
    public int WaveId { get; set; }

    public string SummonerId { get; set; } = "";

    public string SummonId { get; set; } = "";
}
