namespace Brightloom.Vantra.Battle.Rules.Waves;

/// <summary>What the tables say about one wave of enemies or boxes.</summary>
public sealed record WaveParameters
{
    /// <summary>Its own in the whole process.</summary>
    public int Id { get; init; }

    /// <summary>Its number in the tables; 0 for boxes.</summary>
    public int Number { get; init; }

    /// <summary>The enemy, boss or box that it sends.</summary>
    public required string SpawnableId { get; init; }

    /// <summary>Each point of its zone holds only one at a time.</summary>
    public bool OccupySpawnPoint { get; init; }

    public EnemyOverrides Overrides { get; init; } = EnemyOverrides.Default;

    public SpawnFrequencyOptions SpawnFrequencyOptions { get; init; }

    /// <summary>Where they appear.</summary>
    public string SpawnId { get; init; } = "";

    /// <summary>How they are shared among the zones; empty for by chance.</summary>
    public string DistributionId { get; init; } = "";

    /// <summary>How those left behind come back; empty for not at all.</summary>
    public string RespawnId { get; init; } = "";

    public DespawnProperties DespawnProperties { get; init; }

    /// <summary>Seconds that each of them stays; 0 for no limit.</summary>
    public float Lifetime { get; init; }

    public string AnnounceId { get; init; } = "";

    public string BoundariesId { get; init; } = "";

    public string CameraId { get; init; } = "";

    /// <summary>It sends no more than the limit for the whole stage allows.</summary>
    public bool CheckOverall { get; init; } = true;
}

public enum SpawnQuantityType
{
    /// <summary>Groups follow each other; there are never more than the greatest amount, and soon never fewer than the least.</summary>
    FromMinToMaxByChunks,

    /// <summary>Once, such a share of the zone's points is filled.</summary>
    EveryPointWithProbability,

    /// <summary>Once, with this chance, a single one comes.</summary>
    OneProbabilityPerAllPoints,
}

/// <summary>How many a wave sends, and when.</summary>
/// <param name="GroupSize">How many come at a time.</param>
/// <param name="Period">Seconds from one group to the next.</param>
public readonly record struct SpawnFrequencyOptions(
    SpawnQuantityType QuantityType, float PointSpawnProbability, int MinAmount, int MaxAmount, int GroupSize, float Period);

/// <summary>Whether those left of a wave that has ended vanish one by one where nobody sees it.</summary>
/// <param name="Period">Seconds between two of them.</param>
public readonly record struct DespawnProperties(float Period)
{
    public bool Enabled => Period > 0;
}
