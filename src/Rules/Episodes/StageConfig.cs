using Keystave.Configuration;

namespace Brightloom.Vantra.Battle.Rules.Episodes;

/// <summary>The waves of enemies.</summary>
public sealed class StageConfig : TableConfigFile<WaveRecord>
{
    protected override void ProcessInternal(WaveRecord record)
    {
        if (record is { Type: WaveAssetType.GenericWaveAsset, SpawnQuantityType: null })
        {
            throw new FormatException($"{record.Id} needs a {nameof(record.SpawnQuantityType)}.");
        }

        base.ProcessInternal(record);
    }
}

public enum WaveAssetType
{
    GenericWaveAsset,
    BossWaveAsset,
    EliteWaveAsset,
}

/// <summary>A wave of enemies. Times in seconds of the timeline.</summary>
public sealed class WaveRecord : EnemyRecord
{
    public int Number { get; set; }

    public WaveAssetType Type { get; set; }

    /// <summary>Whom it sends.</summary>
    public string CreepId { get; set; } = "";

    public float Start { get; set; }

    public float End { get; set; }

    /// <summary>Only bosses and elites can do without.</summary>
    public SpawnQuantityType? SpawnQuantityType { get; set; }

    /// <summary>The share of the zone's points that are filled, or the chance that anybody comes.</summary>
    public float PointSpawnProbability { get; set; }

    public string AnnounceId { get; set; } = "";

    /// <summary>Fewer than so many alive are filled up at once.</summary>
    public int MinAmount { get; set; }

    /// <summary>Groups come until so many are alive, or have come in all.</summary>
    public int MaxAmount { get; set; }

    public int GroupSize { get; set; }

    /// <summary>How many of them count for experience, and are shared among the zones.</summary>
    public int TotalCreepsWithExp { get; set; }

    /// <summary>Seconds from group to group.</summary>
    public float Period { get; set; }

    /// <summary>The zones where they appear.</summary>
    public string SpawnVariant { get; set; } = "";

    /// <summary>How they are shared among the zones; empty for by chance.</summary>
    public string DistributionVariant { get; set; } = "";

    /// <summary>How those left behind come back; empty for not at all.</summary>
    public string RespawnVariant { get; set; } = "";

    /// <summary>After its end those out of sight vanish, one in so many seconds; 0 lets them stay.</summary>
    public float DespawnPeriod { get; set; }

    /// <summary>Seconds that each of them stays; 0 for no limit.</summary>
    public float Lifetime { get; set; }

    public string BoundaryId { get; set; } = "";

    public string CameraId { get; set; } = "";

    /// <summary>It keeps to the limit for the whole stage.</summary>
    public bool CheckOverall { get; set; }

    /// <summary>"TRUE", in capitals, reports the wave.</summary>
    public string Analytics { get; set; } = "";

    public bool AnalyticalTrackingEnabled => Analytics == "TRUE";

    public bool IsBoss => Type == WaveAssetType.BossWaveAsset;

    /// <param name="id">The wave's own in its run.</param>
    public WaveParameters ToParameters(int id) => new()
    {
        Id = id,
        Number = Number,
        SpawnableId = CreepId,
        SpawnId = SpawnVariant,
        DistributionId = DistributionVariant,
        RespawnId = RespawnVariant,
        AnnounceId = AnnounceId,
        BoundariesId = BoundaryId,
        CameraId = CameraId,
        Lifetime = Lifetime,
        CheckOverall = CheckOverall,
        Overrides = Overrides,

        // Bosses and elites come once, and stay until they are beaten.
        SpawnFrequencyOptions = Type == WaveAssetType.GenericWaveAsset
            ? new SpawnFrequencyOptions(SpawnQuantityType!.Value, PointSpawnProbability, MinAmount, MaxAmount, GroupSize, Period)
            : new SpawnFrequencyOptions(default, 0, MinAmount: 0, MaxAmount: 2, GroupSize: 1, Period: float.MaxValue),
        DespawnPeriod = Type == WaveAssetType.GenericWaveAsset ? DespawnPeriod : 0,
        ExpInfos = new WaveExpInfo(id, Id, TinyXpWeight, SimpleXpWeight, BigXpWeight, GoldXpWeight, DropChance, TotalCreepsWithExp),
    };
}
