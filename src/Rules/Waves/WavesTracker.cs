namespace Brightloom.Vantra.Battle.Rules.Waves;

/// <summary>What became of the enemies of each wave, by the number of the wave: when they came, and how they left.</summary>
public sealed class WavesTracker(IGameStageDirector director)
{
    private readonly OrderedDictionary<int, TrackedWave> waves = [];

    /// <summary>In the order in which they first sent somebody.</summary>
    public IReadOnlyDictionary<int, TrackedWave> Waves => waves;

    public int BoxesSpawned { get; internal set; }

    /// <param name="wave">0 for none.</param>
    public void OnSpawned(int wave, bool isSummon)
    {
        if (wave == 0)
        {
            return;
        }

        if (!waves.TryGetValue(wave, out TrackedWave? tracked))
        {
            waves.Add(wave, tracked = new TrackedWave(director.Time));
        }

        TrackedGroup group = tracked.GroupOf(isSummon);
        group.Spawned++;
        group.Alive++;
        group.DestroyTime = null;
    }

    /// <param name="hpLeft">0 if the hero has beaten it.</param>
    /// <param name="forBoss">It had to make room for a boss.</param>
    public void OnDestroyed(int wave, float hpLeft, bool forBoss, bool isSummon)
    {
        if (!waves.TryGetValue(wave, out TrackedWave? tracked))
        {
            return;
        }

        if (hpLeft <= 0)
        {
            tracked.Killed++;
        }
        else if (forBoss)
        {
            tracked.RemovedForBoss = tracked.RemovedForBoss.With(hpLeft);
        }
        else
        {
            tracked.Removed = tracked.Removed.With(hpLeft);
        }

        TrackedGroup group = tracked.GroupOf(isSummon);
        group.Alive--;
        if (group.Alive == 0)
        {
            group.DestroyTime = director.Time;
        }
    }
}

/// <summary>One wave as <see cref="WavesTracker"/> has seen it. Times in seconds of the timeline.</summary>
/// <param name="spawnTime">When its first enemy came.</param>
public sealed class TrackedWave(float spawnTime)
{
    public float SpawnTime { get; } = spawnTime;

    public TrackedGroup Own { get; } = new();

    /// <summary>Those whom its enemies have called.</summary>
    public TrackedGroup Summons { get; } = new();

    public int Killed { get; internal set; }

    /// <summary>Those who left alive.</summary>
    public RemovedEnemies Removed { get; internal set; }

    public RemovedEnemies RemovedForBoss { get; internal set; }

    internal TrackedGroup GroupOf(bool isSummon) => isSummon ? Summons : Own;
}

public sealed class TrackedGroup
{
    public int Spawned { get; internal set; }

    public int Alive { get; internal set; }

    /// <summary>When the last of them was gone; null while there are some.</summary>
    public float? DestroyTime { get; internal set; }
}

/// <param name="Hp">What they had left together.</param>
public readonly record struct RemovedEnemies(int Count, float Hp)
{
    internal RemovedEnemies With(float hp) => new(Count + 1, Hp + hp);
}

/// <summary>Its coming has been told to the <see cref="WavesTracker"/>.</summary>
public struct TrackedSpawnTag;

/// <summary>Removed because a boss comes.</summary>
public struct KilledWhenBossPrepareTag;

public sealed class TrackWavesSpawnSystem(World world, WavesTracker tracker)
    : EntitySystem(world, world.With<WaveId, EnemyTag>().Without<TrackedSpawnTag>())
{
    private readonly Components<WaveId> waves = world.Of<WaveId>();
    private readonly Components<SummonTag> summons = world.Of<SummonTag>();
    private readonly Components<BoxTag> boxes = world.Of<BoxTag>();

    protected override void OnUpdate()
    {
        CommandBuffer commands = World.CreateBuffer();
        foreach (EntityRow newcomer in Entities)
        {
            tracker.BoxesSpawned += boxes.Has(newcomer) ? 1 : 0;
            tracker.OnSpawned(waves[newcomer].Number, summons.Has(newcomer));
            commands.Add(newcomer, default(TrackedSpawnTag));
        }

        commands.Play();
    }
}

/// <summary>Meets everybody just before the end.</summary>
public sealed class TrackWavesDestroySystem(World world, WavesTracker tracker)
    : EntitySystem(world, world.With<WaveId, EnemyTag>().With<HitPoints, DestroyEntityTag>())
{
    private readonly Components<WaveId> waves = world.Of<WaveId>();
    private readonly Components<HitPoints> healths = world.Of<HitPoints>();
    private readonly Components<SummonTag> summons = world.Of<SummonTag>();
    private readonly Components<KilledWhenBossPrepareTag> forBoss = world.Of<KilledWhenBossPrepareTag>();

    protected override void OnUpdate()
    {
        foreach (EntityRow enemy in Entities)
        {
            tracker.OnDestroyed(waves[enemy].Number, healths[enemy].Value, forBoss.Has(enemy), summons.Has(enemy));
        }
    }
}
