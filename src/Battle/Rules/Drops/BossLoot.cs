using Keystave.Modules;

namespace Brightloom.Vantra.Battle.Rules.Drops;

/// <summary>The designs for equipment that the hero brings home from this run.</summary>
public sealed class PlayerDraft
{
    public int Value { get; private set; }

    public void Add(int amount) => Value += amount;
}

/// <summary>The equipment that he brings home; what it is turns out at the end.</summary>
public sealed class PlayerRandomEquip
{
    public int Value { get; private set; }

    public void Add(int amount) => Value += amount;
}

/// <summary>How much of something a boss leaves, and how much of it a run gives at most.</summary>
public readonly record struct LootRange(int Min, int Max, int Limit);

/// <summary>Knows what the bosses of this run leave.</summary>
public interface IBossLoot
{
    LootRange Drafts { get; }

    LootRange RandomEquips { get; }
}

/// <summary>For a battle without an episode.</summary>
public sealed class UsualBossLoot : IBossLoot
{
    public LootRange Drafts => new(1, 2, Limit: 6);

    public LootRange RandomEquips => new(0, 1, Limit: 2);
}

/// <summary>Says whether a kind of drop may appear in this run at all.</summary>
public sealed class AllowedDropProvider(IReadOnlyList<IAllowedDropProcessor> processors)
{
    public bool IsAllowed(IDrop drop) => processors
        .OrderByDescending(processor => processor.Priority)
        .FirstOrDefault(processor => processor.CanProcess())?.IsAllowed(drop) ?? true;
}

/// <summary>Every service bound to this may forbid kinds of drops while its rules hold; the one of the highest priority decides.</summary>
public interface IAllowedDropProcessor
{
    Priority Priority { get; }

    /// <summary>Whether it has a say in this run.</summary>
    bool CanProcess();

    bool IsAllowed(IDrop drop);
}

/// <summary>Lets an ordinary enemy leave equipment now and then; never before somebody has asked for it.</summary>
public sealed class RandomEquipmentSpawnResolver(KilledEnemies killed, BattleRandom random)
{
    private int creepCount;
    private int spawned;
    private int next = int.MaxValue;
    private Rng rng = random.Next();

    /// <summary>From now on one of each so many enemies leaves equipment.</summary>
    /// <param name="skipCreepCount">So many leave nothing at the beginning.</param>
    public void Initialize(int skipCreepCount, int creepCount)
    {
        this.creepCount = creepCount;
        next = rng.NextInt(skipCreepCount, creepCount);
    }

    public bool CanBeSpawned() => killed.Amount >= next;

    /// <summary>One has been left.</summary>
    public void FinishSpawn()
    {
        spawned++;
        next = (spawned * creepCount) + rng.NextInt(0, creepCount);
    }
}

/// <summary>
/// Bosses leave designs, equipment and a cup of tea, and all but the last a skill box, for which there is time left. Now and
/// then others leave equipment.
/// </summary>
public sealed class SpawnBossLootSystem(
    World world,
    IBossLoot loot,
    PlayerDraft drafts,
    PlayerRandomEquip equips,
    RandomEquipmentSpawnResolver resolver,
    AllowedDropProvider allowed,
    IDropTemplates templates,
    IGameStageDirector director,
    BattleRandom random)
    : EntitySystem(world, world.With<EnemyTag, DestroyEntityTag, WorldTransform>().Without<BoxTag>())
{
    private readonly Components<DestroyEntityTag> deaths = world.Of<DestroyEntityTag>();
    private readonly Components<BossTag> bosses = world.Of<BossTag>();
    private readonly Components<WorldTransform> places = world.Of<WorldTransform>();
    private readonly BeginFrame beginFrame = world.Systems.Get<BeginFrame>();
    private Rng rng = random.Next();

    protected override void OnUpdate()
    {
        bool mayLeaveEquip = resolver.CanBeSpawned() && allowed.IsAllowed(Drop.KindOf(templates.RandomEquip));
        foreach (EntityRow enemy in Entities)
        {
            if (deaths[enemy].DoNotProduceDrops)
            {
                continue;
            }

            Vector2 place = places[enemy].Point;
            if (bosses.Has(enemy))
            {
                Leave(templates.Draft, Draw(loot.Drafts, drafts.Value), place);
                Leave(templates.RandomEquip, Draw(loot.RandomEquips, equips.Value), place);
                Leave(templates.Get(BoxDropType.Heal), 1, place);
                Leave(templates.SkillBox, director.IsLastBoss ? 0 : 1, place);
            }
            else if (mayLeaveEquip)
            {
                mayLeaveEquip = false;
                Leave(templates.RandomEquip, 1, place);
                resolver.FinishSpawn();
            }
        }
    }

    private int Draw(LootRange range, int owned) => Math.Min(rng.NextInt(range.Min, range.Max + 1), range.Limit - owned);

    private void Leave(Template drop, int count, Vector2 place)
    {
        for (int i = 0; i < count && allowed.IsAllowed(Drop.KindOf(drop)); i++)
        {
            PrepareDropSpawnSystem.Prepare(beginFrame.CreateBuffer(), new SpawnDrop(drop), place);
        }
    }
}
