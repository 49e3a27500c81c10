using Keystave.Configuration;

namespace Brightloom.Vantra.Battle.Rules.Episodes;

/// <summary>Whom summoners call, and what becomes of those.</summary>
public sealed class SummonConfig : TableConfigFile<SummonInfo>
{
    /// <summary>For <see cref="ISummonOverridesRegistry"/>: by summoner, those of the latest waves first.</summary>
    public OrderedDictionary<string, SummonerOverrides[]> ProvideOverrides() => new(Values
        .GroupBy(row => row.SummonerId)
        .Select(rows => KeyValuePair.Create(rows.Key, rows.OrderByDescending(row => row.WaveId).Select(OverridesOf).ToArray())));

    public IEnumerable<SummonDropInfo> ProvideDrop() => Values.Select(row => new SummonDropInfo(
        row.SummonId, row.TinyXpWeight, row.SimpleXpWeight, row.BigXpWeight, row.GoldXpWeight, row.DropChance));

    private static SummonerOverrides OverridesOf(SummonInfo row) => new(
        row.SummonId,
        row.WaveId,
        new EnemyOverrides(row.HpModifier, row.DefenceModifier, row.AttackModifier, row.SpeedModifier));
}

/// <summary>How much stronger or weaker one creep is when another one calls it, and what it leaves behind.</summary>
public sealed class SummonInfo : IdRecord
{
    /// <summary>The row holds from the wave of this number on, until one with a higher number does.</summary>
    public int WaveId { get; set; }

    public string SummonerId { get; set; } = "";

    public string SummonId { get; set; } = "";

    public float HpModifier { get; set; }

    public float DefenceModifier { get; set; }

    public float AttackModifier { get; set; }

    public float SpeedModifier { get; set; }

    public float TinyXpWeight { get; set; }

    public float SimpleXpWeight { get; set; }

    public float BigXpWeight { get; set; }

    public float GoldXpWeight { get; set; }

    /// <summary>How likely it leaves experience at all.</summary>
    public float DropChance { get; set; }
}
