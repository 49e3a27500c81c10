using Keystave.Configuration;

namespace Brightloom.Vantra.Battle.Rules.Waves;

/// <summary>The tables of one episode, the sections of one file: "ep_3" for the third.</summary>
[Config("ep_*", typeof(StageCompoundConfig), IsMultiConfig = true)]
public interface IStageCompoundConfig
{
    /// <summary>Null where nobody summons.</summary>
    SummonConfig? SummonConfig { get; }
}

public sealed class StageCompoundConfig : CompoundConfig, IStageCompoundConfig
{
    public SummonConfig? SummonConfig { get; set; }
}

public sealed class SummonConfig : TableConfigFile<SummonInfo>
{
    /// <summary>For <see cref="ISummonOverridesRegistry"/>: by summoner, those of the latest waves first.</summary>
    public OrderedDictionary<string, SummonerOverrides[]> ProvideOverrides() => new(Values
        .GroupBy(row => row.SummonerId)
        .Select(rows => KeyValuePair.Create(rows.Key, rows.OrderByDescending(row => row.WaveId).Select(OverridesOf).ToArray())));

    private static SummonerOverrides OverridesOf(SummonInfo row) => new(
        row.SummonId,
        row.WaveId,
        new EnemyOverrides(row.HpModifier, row.DefenceModifier, row.AttackModifier, row.SpeedModifier));
}

/// <summary>How much stronger or weaker one creep is when another one calls it, and what it leaves behind.</summary>
public sealed class SummonInfo : ICsvRecord
{
    public string Id { get; set; } = "";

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
