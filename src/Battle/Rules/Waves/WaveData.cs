namespace Brightloom.Vantra.Battle.Rules.Waves;

/// <summary>The counters of one wave, an item on the stage's entity; see <see cref="WaveCounters"/>.</summary>
public struct WaveData
{
    public int WaveId;

    public int Spawned;

    /// <summary>Those of them that count towards the limit for the whole stage.</summary>
    public int OverallSpawned;

    public int Died;

    /// <summary>Left behind by the hero, to be replaced at once.</summary>
    public int QuickRespawnPool;

    public int ExperienceDropped;

    public bool IsDespawning;

    public bool IsReadyToDespawn;

    /// <summary>Seconds between two removals.</summary>
    public float DespawnPeriod;

    public float DespawnTimer;

    internal readonly int OverallAlive => OverallSpawned - Died - QuickRespawnPool;
}
