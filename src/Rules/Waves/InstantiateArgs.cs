namespace Brightloom.Vantra.Battle.Rules.Waves;

/// <summary>What a wave asks for when it starts: a spawner that sends its enemies from now on.</summary>
public sealed class InstantiateArgs
{
    /// <summary>Of the wave: the spawner's id, and the <see cref="WaveId"/> of all it sends.</summary>
    public required int Id { get; init; }

    /// <summary>Seconds until the spawner begins.</summary>
    public float Delay { get; init; }

    public required SpawnableProperties Properties { get; init; }

    public required SpawnFrequencyOptions Options { get; init; }

    public required SpawnZonesOptions SpawnZonesOptions { get; init; }

    public SpawnDistributionOptions SpawnDistributionOptions { get; init; } = new();

    /// <summary>How many enemies are shared out among the zones.</summary>
    public int CreepsAmount { get; init; }

    /// <summary>Given to each enemy; none for those that may stay behind.</summary>
    public Respawn? Respawn { get; init; }
}

/// <summary>What a wave sends.</summary>
/// <param name="Id">Name of its template.</param>
/// <param name="Number">Of the wave, as its table counts.</param>
/// <param name="OccupySpawnPoint">Each keeps its point of the zone while it lives.</param>
/// <param name="Lifetime">Seconds after which each ends by itself; 0 for never.</param>
/// <param name="CheckOverall">They count towards the limit for the whole stage, and wait while it is reached.</param>
public sealed record SpawnableProperties(
    string Id,
    int Number,
    EnemyOverrides Overrides,
    SpawnableBounds Bounds,
    bool IgnoreSpawnGrid,
    bool OccupySpawnPoint,
    float Lifetime,
    bool CheckOverall);

/// <summary>How many enemies a wave sends, and when.</summary>
/// <param name="PointSpawnProbability">For <see cref="SpawnQuantityType.EveryPointWithProbability"/> the share of points, else the chance.</param>
/// <param name="MinAmount">After the first batch, fewer alive are filled up at once.</param>
/// <param name="MaxAmount">More are never alive, and after so many the timer sends no more.</param>
/// <param name="GroupSize">Of a batch.</param>
/// <param name="Period">Seconds between two batches.</param>
public readonly record struct SpawnFrequencyOptions(
    SpawnQuantityType QuantityType,
    float PointSpawnProbability,
    int MinAmount,
    int MaxAmount,
    int GroupSize,
    float Period);

public enum SpawnQuantityType
{
    FromMinToMaxByChunks,
    EveryPointWithProbability,
    OneProbabilityPerAllPoints,
}
