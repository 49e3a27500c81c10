namespace Brightloom.Vantra.Battle.Rules.Waves;

/// <summary>Sends the enemies of one wave for as long as it lasts; an entity of its own. Times in seconds.</summary>
public struct Spawner
{
    public WaveParameters Wave;

    public Template Spawnable;

    public bool IsEnemy, IsBoss, IgnoresBoundaries, IgnoresGrid;

    /// <summary>The room that each of them needs.</summary>
    public SpawnableBounds Bounds;

    public EnemyData EnemyData;

    public SpawnZonesOptions Zones;

    /// <summary>How many each zone still gets before the next one's turn; see <see cref="SpawnDistributionOptions"/>.</summary>
    public int[] Quotas;

    public Respawn? Respawn;

    public Rng Rng;

    /// <summary>How long it has been at work.</summary>
    public float Time;

    /// <summary>When the next group is due.</summary>
    public float NextGroup;

    /// <summary>Those that came so far, without those who came back.</summary>
    public int Sent;

    public readonly bool IsDue => Time >= NextGroup && Sent < Wave.SpawnFrequencyOptions.MaxAmount;
}
