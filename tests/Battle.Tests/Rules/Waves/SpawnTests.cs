/*
 * Lets waves of enemies appear around the hero and checks how many come, where, and when they are
 * replaced or taken away. Wave builds the arguments and Start hands them to
 * InstantiateSpawnerSystem; the enemies come in the battle steps that follow, so each test must
 * step before it counts. The stage entity made in the constructor carries both the walls and the
 * counters of the waves, which have to agree with the living enemies. xUnit makes a new instance
 * for every case, so battle and stage are fresh each time.
 */
using Brightloom.Engine.Physics;

namespace Brightloom.Vantra.Battle.Tests.Rules.Waves;

public sealed class SpawnTests : IDisposable
{
    private const SpawnQuantityType Chunks = SpawnQuantityType.FromMinToMaxByChunks;
    private const SpawnQuantityType Points = SpawnQuantityType.EveryPointWithProbability;
    private const SpawnQuantityType Once = SpawnQuantityType.OneProbabilityPerAllPoints;

    private static readonly SpawnMovement Chase = default;

    /// <summary>
    /// A full circle around the hero, between 12 and 15 units away. Tests with walls or distances
    /// build on these two radii.
    /// </summary>
    private static readonly SpawnZonesOptions Ring = new CircularSpawnZoneOptions { SyncX = true, SyncY = true, Sectors = [new(0, 360, 12, 15, Chase)] };

    /// <summary>
    /// Seven points in a row at height 10, with x from -7 to 5 in steps of 2.
    /// </summary>
    private static readonly SpawnZonesOptions SevenPoints = new PointSpawnZonesOptions
    {
        Points = [.. Enumerable.Range(0, 7).Select(i => new SpawnPoint(new((i * 2) - 7, 10), Chase))],
    };

    private readonly TestBattle battle = new();
    private readonly Entity stage;

    public SpawnTests()
    {
        stage = battle.World.Create(StageEntity.Create(StageBoundariesData.Unrestricted));
        // The hero has to outlive thousands of steps amid the crowd.
        battle.Of<HitPoints>(battle.Hero) = new HitPoints(1e6f);
    }

    private List<Entity> Enemies => battle.All<EnemyTag>();

    private Items<WaveData> Counters => battle.Of<Items<WaveData>>(stage);

    public void Dispose() => battle.Dispose();

    /// <param name="alive">After the first moment, after one second more, and after so many more that nothing changes any longer.</param>
    [Theory]
    [InlineData(Chunks, 0, 5, 20, 3, 0.9f, 99, "5 8 20")]
    [InlineData(Chunks, 0, 0, 10, 4, 0.9f, 99, "4 8 10")]
    [InlineData(Chunks, 0, 12, 12, 12, 1, 99, "12 12 12")]
    [InlineData(Chunks, 0, 12, 12, 12, 1, 7, "7 7 7")]
    [InlineData(Chunks, 0, 0, 9, 2, float.MaxValue, 99, "2 2 2")]
    [InlineData(Points, 0.5f, 0, 9, 0, 1, 99, "3 3 3")]
    [InlineData(Points, 1, 0, 9, 0, 1, 99, "7 7 7")]
    [InlineData(Once, 1, 0, 9, 0, 1, 99, "1 1 1")]
    [InlineData(Once, 0, 0, 9, 0, 1, 99, "0 0 0")]
    public void A_wave_sends_as_many_as_its_rhythm_says(
        SpawnQuantityType type, float probability, int min, int max, int group, float period, int limit, string alive)
    {
        // The limit holds from time 0 and caps even the minimum of a wave: 12 wanted under a limit
        // of 7 gives 7.
        battle.Get<OverallMaxCreepsProvider>().Setup([new OverallMaxStep(0, limit)]);
        Start(Wave("round", new(type, probability, min, max, group, period), type == Points ? SevenPoints : Ring));

        var counts = new List<int>();
        // The counts are taken after 5, 65 and 665 steps. With minimum 5, groups of 3 and a period
        // of 0.9 seconds, 5 come at once, one group makes 8 within the next second, and ten more
        // seconds fill up to 20. The last group is cut to fit: 4, 8, then 10 and not 12. An
        // endless period leaves it at the first group.
        foreach (int steps in new[] { 5, 60, 600 })
        {
            battle.Steps(steps);
            counts.Add(Enemies.Count);
        }

        Assert.Equal(alive, string.Join(' ', counts));
        Assert.Equal(counts[^1], Counters.GetAmountAlive(1));
    }

    [Fact]
    public void The_crowd_is_filled_up_as_fast_as_it_falls()
    {
        // The minimum equals the maximum and the next group is 1000 seconds away, so whatever
        // refills the crowd within 5 steps is the minimum and not the rhythm.
        Start(Wave("round", new(Chunks, 0, 12, 12, 12, 1000)));
        for (int i = 0; i < 10; i++)
        {
            battle.Steps(5);
            Assert.Equal(12, Enemies.Count);
            Enemies.Take(i).ToList().ForEach(enemy => battle.World.Add<DestroyEntityTag>(enemy));
        }
    }

    [Fact]
    public void A_crowd_that_falls_and_is_filled_up_leaves_no_garbage()
    {
        Entity fire = battle.AddShot(default, damage: 1);
        // A circle of 20 covers the whole ring, so enemies are hit wherever they appear.
        battle.Of<Collider>(fire).Shape = Shape.Circle(20);
        Start(Wave("round", new(Chunks, 0, 110, 110, 110, 1000)));

        // All that they leave comes to the hero.
        battle.Get<SpawnDropService>().Setup([new WaveExpInfo(1, "", 1, 0, 0, 0, DropChance: 1, CreepsTotalCount: 100_000)]);
        battle.Get<CoreFeatures>().Switch(CoreFeature.CollectExp, false);
        // This reaches beyond the ring, so that drops from its far side are collected too and
        // don't pile up.
        battle.Of<CollectDropField>(battle.Hero).BaseDistance = 40;
        // Pools and lists must have grown to their full size before measuring; otherwise their
        // growth would count as garbage.
        battle.Steps(5000);

        long before = GC.GetAllocatedBytesForCurrentThread();
        battle.Steps(600);
        // The bytes are read before the assertion runs, so what it allocates itself doesn't count.
        // The number of the killed below proves that the crowd really kept changing.
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.True(battle.Get<KilledEnemies>().Amount > 1000);
    }

    [Theory]
    [InlineData(5, 40)]
    [InlineData(60, 80)]
    [InlineData(130, 100)]
    public void The_limit_for_the_whole_stage_goes_by_the_time(float time, int limit)
    {
        var provider = battle.Get<OverallMaxCreepsProvider>();
        // The steps are out of order on purpose, and a step holds from its very second: 60 already
        // gives 80.
        provider.Setup([new(60, 80), new(0, 40), new(120, 100)]);
        // Going to 200 first, where the limit is 100, shows that the limit also falls again when
        // the time goes back.
        provider.Process(200);
        provider.Process(time);
        Assert.Equal(limit, provider.CreepsMaxOnSceneLimit);
    }

    /// <summary>Zones one above the other, 10 units apart.</summary>
    [Theory]
    [InlineData("3 0 2", 0, 5, "3 0 2")]
    [InlineData("3 0 2", 0, 4, "3 0 1")]
    [InlineData("9", 0, 5, "5 0 0")]
    [InlineData("", 10, 9, "2 2 5")]
    public void Enemies_are_shared_out_among_the_zones(string split, int creeps, int count, string expected)
    {
        // A fixed split is served from the first zone on: 4 enemies for "3 0 2" leave 1 for the
        // last, and "9" takes all 5. By weight, 10 creeps at 1 : 1 : 2 make 2.5, 2.5 and 5, in
        // whole creeps 2, 2 and 5; the fourth weight has no zone and must not take a share.
        SpawnDistributionOptions shares = split.Length > 0
            ? new FixedDistributionOptions { Split = [.. split.Split(' ').Select(int.Parse)] }
            : new WeightedDistributionOptions { Weight = [1, 1, 2, 7] };
        var zones = new RectangularSpawnZonesOptions { Zones = [.. Enumerable.Range(0, 3).Select(i => new SpawnZone(new(20, i * 10), new(6, 6), Chase))] };
        Start(Wave("round", new(Chunks, 0, count, count, count, 1000), zones, shares, creeps));
        battle.Steps(4);
        int[] found = new int[3];
        // The zones are 6 high and 10 apart, so Y / 10 rounds to the index of the zone as long as
        // nobody has walked far; hence the few steps before.
        Enemies.ForEach(enemy => found[(int)MathF.Round(Place(enemy).Y / 10)]++);
        Assert.Equal(expected, string.Join(' ', found));
    }

    [Theory]
    [InlineData("round", true)]
    [InlineData("moth", false)]
    public void Nobody_but_flyers_appears_beyond_the_walls_and_nobody_inside_another(string creep, bool areInside)
    {
        // These walls cut through the ring, so some of its places lie outside. For the moth, which
        // ignores the spawn grid, it's enough that at least one enemy stands there.
        battle.Of<StageBoundariesData>(stage) = new() { MinX = -14, MaxX = 14, MinY = -40, MaxY = 5 };
        Start(Wave(creep, new(Chunks, 0, 100, 100, 100, 1000)));
        battle.Steps(3);
        List<Vector2> places = [.. Enemies.Select(Place)];
        Assert.Equal(100, places.Count);
        Assert.Equal(areInside, places.TrueForAll(battle.Of<StageBoundariesData>(stage).IsPointInside));
        // The ring from 12 to 15, with 0.6 to spare on both sides for the first steps of the
        // enemies.
        Assert.All(places, place => Assert.InRange(place.Length(), 11.4f, 15.6f));
        if (areInside)
        {
            // Each place finds just itself within 0.2, so no two enemies share a spot.
            Assert.All(places, place => Assert.Single(places, other => Vector2.Distance(place, other) < 0.2f));
        }
    }

    [Fact]
    public void A_point_that_is_kept_has_only_one_owner()
    {
        // The wave may have 20, but there are only seven points, and an enemy holds his own as
        // long as he lives.
        Start(Wave("round", new(Chunks, 0, 0, 20, 4, 0.1f), SevenPoints, keepsPoints: true));
        battle.Steps(60);
        Assert.Equal(7, Enemies.Count);
        Assert.Equal(7, Enemies.Select(enemy => battle.Of<OccupiedSpawnPoint>(enemy).Position).Distinct().Count());

        battle.World.Destroy(Enemies[3]);
        // The point of the destroyed one is free again, and a period of 0.1 seconds fits into 20
        // steps several times.
        battle.Steps(20);
        Assert.Equal(7, Enemies.Count);
    }

    [Fact]
    public void A_boss_always_comes_and_stands_on_his_mark()
    {
        // A limit of 0 would keep an ordinary wave away altogether; a boss must come nevertheless.
        battle.Get<OverallMaxCreepsProvider>().Setup([new OverallMaxStep(0, 0)]);
        battle.Of<StageBoundariesData>(stage) = new() { MinX = -5, MaxX = 5, MinY = -5, MaxY = 5 };
        Entity mark = battle.World.Create(new Template("mark").With<BossMarker>().With(LocalTransform.AtPoint(new(2, 3))));
        Template boss = new Template("boss").With<EnemyTag>().With<BossTag>().With(LocalTransform.At(default));
        var once = new SpawnFrequencyOptions(Chunks, 0, 0, 2, 1, float.MaxValue);
        for (int i = 0; i < 2; i++)
        {
            // Spawners are put into the world directly, because the boss needs his own template
            // and the IsBoss mark, which Wave doesn't give.
            battle.World.Add(battle.World.Create(), new Spawner { Args = Wave("boss", once), Spawnable = boss, IsBoss = true, Quotas = [], Rng = new(1) });
        }

        battle.Steps(3);
        Assert.Equal(2, Enemies.Count);
        // The first boss takes the place of the mark and uses it up. The second finds none and
        // must still end up within the walls, though the ring lies outside them.
        Assert.Equal(new Vector2(2, 3), Place(Enemies[0]));
        Assert.True(battle.Of<StageBoundariesData>(stage).Clamp(Place(Enemies[1])) == Place(Enemies[1]));
        Assert.False(battle.World.Exists(mark));
    }

    /// <summary>One that found no place at first would appear later, and warn of nobody in the middle of the fight.</summary>
    [Fact]
    public void The_mark_of_a_boss_appears_at_once_however_narrow_it_is()
    {
        // The corners of these walls are about 7.1 from the middle and the ring begins at 12, so
        // no place of the ring is inside and the mark has to be brought in.
        battle.Of<StageBoundariesData>(stage) = new() { MinX = -5, MaxX = 5, MinY = -5, MaxY = 5 };
        Start(Wave(BossWaveBehaviour.Marker, new(Chunks, 0, 0, 1, 1, float.MaxValue)));
        battle.Steps(3);
        Vector2 place = Place(Assert.Single(battle.All<BossMarker>()));
        Assert.Equal(place, battle.Of<StageBoundariesData>(stage).Clamp(place));
    }

    [Fact]
    public void Who_was_left_behind_comes_back_though_no_group_is_due()
    {
        Start(Wave("round", new(Chunks, 0, 0, 6, 6, 1000), respawn: new Respawn { Type = RespawnType.Quick, Radius = 30 }));
        battle.Steps(3);
        // 50 is beyond the respawn radius of 30, while the next group is 1000 seconds away. Only
        // the return can bring them near again.
        Enemies.ForEach(enemy => battle.Of<LocalTransform>(enemy).Point = new(50, 0));
        battle.Steps(4);
        Assert.Equal(6, Enemies.Count);
        Assert.All(Enemies, enemy => Assert.True(Place(enemy).Length() < 16));
        // Those who return must not be counted twice, neither in their wave nor in the whole.
        Assert.Equal((6, 6), (Counters.GetAmountAlive(1), Counters.GetOverallAmountAlive()));
    }

    [Fact]
    public void Those_left_of_a_finished_wave_vanish_one_by_one_where_nobody_sees_it()
    {
        for (int i = 0; i < 6; i++)
        {
            // Two stand near the hero at x = 5, four far off at x = 30.
            battle.World.Add(battle.AddCreep(new(i < 2 ? 5 : 30, i * 2)), new WaveId { Id = 1, EnemyTypeId = 1 });
        }

        // No spawner runs here, so the counter of the wave is entered by hand, already despawning,
        // with one enemy due per second.
        Counters.Add(new WaveData { WaveId = 1, Spawned = 6, IsDespawning = true, DespawnPeriod = 1 });
        var counts = new List<int>();
        foreach (int steps in new[] { 2, 62, 60, 600 })
        {
            battle.Steps(steps);
            counts.Add(Enemies.Count);
        }

        // The first goes at once, then one per second: 5, 4, 3. Ten seconds more take the last of
        // the far ones, but the two near the hero stay.
        Assert.Equal([5, 4, 3, 2], counts);
    }

    /// <summary>
    /// All waves have Id 1, by which the tests read the counters, and are subject to the limit for
    /// the whole stage. Without other zones they use the ring; only "moth" may ignore the spawn
    /// grid.
    /// </summary>
    private static InstantiateArgs Wave(
        string creep,
        SpawnFrequencyOptions rhythm,
        SpawnZonesOptions? zones = null,
        SpawnDistributionOptions? shares = null,
        int creeps = 0,
        Respawn? respawn = null,
        bool keepsPoints = false)
    {
        return new InstantiateArgs
        {
            Id = 1,
            Properties = new(creep, 1, EnemyOverrides.Default, new(1, 1), IgnoreSpawnGrid: creep == "moth", keepsPoints, Lifetime: 0, CheckOverall: true),
            Options = rhythm,
            SpawnZonesOptions = zones ?? Ring,
            SpawnDistributionOptions = shares ?? new(),
            CreepsAmount = creeps,
            Respawn = respawn,
        };
    }

    /// <summary>
    /// This only files the request; nothing appears before the battle makes a step.
    /// </summary>
    private void Start(InstantiateArgs wave) => battle.World.Systems.Get<InstantiateSpawnerSystem>().Request(wave);

    private Vector2 Place(Entity enemy) => battle.Of<LocalTransform>(enemy).Point;
}
