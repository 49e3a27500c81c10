namespace Brightloom.Vantra.Battle.Rules.Waves;

/// <summary>Sends the enemies of one wave for as long as that lasts; an entity of its own. Times in seconds.</summary>
public struct Spawner
{
    /// <summary>What its wave asked for.</summary>
    public InstantiateArgs Args;

    public Template Spawnable;

    public bool IsBoss, IsBossMarker, IgnoresBoundaries;

    /// <summary>The values of each; null for boxes and the like.</summary>
    public EnemyData? EnemyData;

    /// <summary>How many each zone still gets before it is the next one's turn.</summary>
    public int[] Quotas;

    public Rng Rng;

    /// <summary>How long it has been at work.</summary>
    public float Time;

    public float NextBatch;

    /// <summary>How many it has sent; those who only came back don't count.</summary>
    public int Sent;

    public readonly int Id => Args.Id;

    /// <summary>The night stands still until a boss is beaten, so neither crowd nor walls keep him or his marker away.</summary>
    public readonly bool MustCome => IsBoss || IsBossMarker;

    /// <summary>Each point of its zones holds only one of them.</summary>
    public readonly bool KeepsPoints => Args.Properties.OccupySpawnPoint && Args.SpawnZonesOptions is PointSpawnZonesOptions;

    public readonly bool IsReadyToSpawn => Time >= NextBatch && Sent < Args.Options.MaxAmount;
}
