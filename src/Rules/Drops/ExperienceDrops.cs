using Brightloom.Framework.Utils.Random;

namespace Brightloom.Vantra.Battle.Rules.Drops;

/// <summary>The beads of experience, from the smallest to the greatest.</summary>
public enum ExpDropType
{
    None,
    Tiny,
    Simple,
    Big,
    Gold,
}

/// <summary>Knows which experience the enemies of a night leave.</summary>
public interface ISpawnDropService
{
    /// <summary>Is told the waves of a night before it begins; they take the place of all before.</summary>
    void Setup(IEnumerable<WaveExpInfo> waves);

    /// <summary>The same for those whom others call.</summary>
    void SetupForSummons(IEnumerable<SummonDropInfo> summons);
}

/// <summary>
/// Deals out experience like cards: each wave has a shuffled pile with exactly as many beads of each size as its row
/// promises, and whoever falls takes the next one. Those whom others call draw anew each time, as nobody knows how many come.
/// </summary>
public sealed class SpawnDropService(BattleRandom random) : ISpawnDropService
{
    private readonly Dictionary<int, Stack<ExpDropType>> waves = [];
    private readonly Dictionary<string, SummonDrops> summons = [];
    private Rng rng = random.Next();

    public void Setup(IEnumerable<WaveExpInfo> waves)
    {
        this.waves.Clear();
        foreach (WaveExpInfo wave in waves)
        {
            ExpDropType[] pile = [.. wave.GetDrops()];
            rng.Shuffle(pile.AsSpan());
            this.waves.Add(wave.WaveId, new Stack<ExpDropType>(pile));
        }
    }

    public void SetupForSummons(IEnumerable<SummonDropInfo> summons)
    {
        this.summons.Clear();
        foreach (SummonDropInfo summon in summons)
        {
            this.summons.TryAdd(summon.SummonId, new SummonDrops(summon, random.NextSource()));
        }
    }

    /// <param name="summon">The name of one whom others called; null for the enemies of waves.</param>
    public ExpDropType Draw(WaveId wave, string? summon)
    {
        if (summon is not null && summons.TryGetValue(summon, out SummonDrops? drops))
        {
            return drops.Draw();
        }

        if (waves.TryGetValue(wave.Id, out Stack<ExpDropType>? pile))
        {
            return pile.TryPop(out ExpDropType drop) ? drop : ExpDropType.None;
        }

        // Those whom no wave sent were promised to nobody.
        if (wave.Id != 0)
        {
            Log.Error($"Can't find experience for wave id = {wave.Number}");

            // Once is enough.
            waves.Add(wave.Id, []);
        }

        return ExpDropType.None;
    }

    private sealed class SummonDrops(SummonDropInfo info, RandomSource random)
    {
        private readonly WeightedMap<ExpDropType> sizes = new(random,
        [
            (ExpDropType.Tiny, (int)(info.TinyXpWeight * 100)),
            (ExpDropType.Simple, (int)(info.SimpleXpWeight * 100)),
            (ExpDropType.Big, (int)(info.BigXpWeight * 100)),
            (ExpDropType.Gold, (int)(info.GoldXpWeight * 100)),
        ]);

        public ExpDropType Draw() => random.NextFloat() < info.DropChance ? sizes.Get() : ExpDropType.None;
    }
}

/// <summary>What the enemies of a wave leave behind.</summary>
/// <param name="DropChance">The share of them that leaves anything.</param>
/// <param name="CreepsTotalCount">How many of them count.</param>
public sealed record WaveExpInfo(
    int WaveId,
    string WaveName,
    float TinyXpWeight,
    float SimpleXpWeight,
    float BigXpWeight,
    float GoldXpWeight,
    float DropChance,
    int CreepsTotalCount)
{
    /// <summary>One for each of them.</summary>
    public IEnumerable<ExpDropType> GetDrops()
    {
        ExpDropType[] drops =
        [
            .. Enumerable.Repeat(ExpDropType.Tiny, Count(TinyXpWeight)),
            .. Enumerable.Repeat(ExpDropType.Simple, Count(SimpleXpWeight)),
            .. Enumerable.Repeat(ExpDropType.Big, Count(BigXpWeight)),
            .. Enumerable.Repeat(ExpDropType.Gold, Count(GoldXpWeight)),
        ];
        return drops.Concat(Enumerable.Repeat(ExpDropType.None, Math.Max(0, CreepsTotalCount - drops.Length)));
    }

    private int Count(float weight) => Math.Max(0, (int)MathF.Floor(DropChance * CreepsTotalCount * weight));
}

/// <summary>What a kind of enemy leaves behind that others call.</summary>
public sealed record SummonDropInfo(
    string SummonId, float TinyXpWeight, float SimpleXpWeight, float BigXpWeight, float GoldXpWeight, float DropChance);

/// <summary>Lets beads of experience jump out of the fallen.</summary>
public sealed class SpawnExpOnDeathSystem(World world, SpawnDropService experience, IDropTemplates templates, BattleRandom random)
    : EntitySystem(world, world.With<EnemyTag, DestroyEntityTag>().With<WaveId, LocalTransform>().Without<BoxTag>())
{
    /// <summary>How far from the fallen a bead lands at most: near enough for the player to see whose it was.</summary>
    private const float Spread = 0.6f;

    private readonly Components<DestroyEntityTag> deaths = world.Of<DestroyEntityTag>();
    private readonly Components<WaveId> waves = world.Of<WaveId>();
    private readonly Components<SummonTag> summons = world.Of<SummonTag>();
    private readonly Components<DamageSource> names = world.Of<DamageSource>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private readonly Components<Items<WaveData>> counters = world.Of<Items<WaveData>>();
    private readonly Walls walls = new(world);
    private readonly BeginFrame beginFrame = world.Systems.Get<BeginFrame>();
    private Rng rng = random.Next();

    protected override void OnUpdate()
    {
        foreach (EntityRow enemy in Entities)
        {
            if (deaths[enemy].DoNotProduceDrops)
            {
                continue;
            }

            WaveId wave = waves[enemy];
            ExpDropType type = experience.Draw(wave, summons.Has(enemy) ? names[enemy].Id : null);
            if (type != ExpDropType.None)
            {
                Template bead = templates.Get(type);
                Vector2 place = transforms[enemy].Point;

                // Who flies may fall behind a wall, where the hero can't go.
                Vector2 goal = walls.Clamp(place + rng.PointInCircle(Spread));
                AnimatedSpawn.Begin(beginFrame.CreateBuffer(), bead, place, goal);
                if (counters.Count > 0)
                {
                    counters.Single().UpdateDroppedExperienceAmount(wave.Id, ((ExperienceDroppable)Drop.KindOf(bead)).Experience);
                }
            }
        }
    }
}
