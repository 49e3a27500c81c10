namespace Brightloom.Vantra.Battle.Rules.Episodes;

/// <summary>An entry of a run's timeline: something that begins at one second and stops at another.</summary>
/// <param name="Config">The row of a wave of enemies; null for all others.</param>
public sealed record Wave(float Start, float End, BasePlayable Playable, WaveRecord? Config = null)
{
    public override string ToString() => $"{Start}–{End} s: {Playable}";
}

/// <summary>What an entry of the timeline does. Its members are injected when it gets its place there.</summary>
public abstract class BasePlayable
{
    public virtual void Start()
    {
    }

    /// <summary>It may not have started: a developer who winds the timeline on stops everything.</summary>
    public virtual void Stop()
    {
    }

    public override string ToString() => GetType().Name;
}

/// <summary>What the tables say of one wave of enemies or boxes.</summary>
public sealed record WaveParameters
{
    /// <summary>Its own in its run: of its spawner, its counters, its experience and its boxes.</summary>
    public required int Id { get; init; }

    /// <summary>Its number in the tables; 0 for boxes.</summary>
    public int Number { get; init; }

    /// <summary>Whom it sends.</summary>
    public required string SpawnableId { get; init; }

    public EnemyOverrides Overrides { get; init; } = EnemyOverrides.Default;

    public SpawnFrequencyOptions SpawnFrequencyOptions { get; init; }

    public string SpawnId { get; init; } = "";

    public string DistributionId { get; init; } = "";

    public string RespawnId { get; init; } = "";

    public string AnnounceId { get; init; } = "";

    public string BoundariesId { get; init; } = "";

    public string CameraId { get; init; } = "";

    /// <summary>After its end those out of sight vanish, one in so many seconds; 0 lets them stay.</summary>
    public float DespawnPeriod { get; init; }

    public float Lifetime { get; init; }

    public bool OccupySpawnPoint { get; init; }

    public bool CheckOverall { get; init; } = true;

    /// <summary>Null for boxes.</summary>
    public WaveExpInfo? ExpInfos { get; init; }
}
