using Keystave.Modules;

namespace Brightloom.Vantra.Battle.Rules.Drops;

/// <summary>What the fallen leave for the hero alone. It comes to him by itself, wherever he is.</summary>
public abstract class PlayerLoot
{
    /// <summary>He has picked it up.</summary>
    public int Value { get; private set; }

    /// <summary>What he will have when all has come to him.</summary>
    public int Total { get; private set; }

    public void Add(int amount)
    {
        Value += amount;
        Total = Math.Max(Total, Value);
    }

    public void Leave(int amount) => Total += amount;
}

/// <summary>The designs for equipment that the hero brings home from this run.</summary>
public sealed class PlayerDraft : PlayerLoot;

/// <summary>The equipment that he brings home; what it is turns out at the end.</summary>
public sealed class PlayerRandomEquip : PlayerLoot;

/// <summary>How much of something a boss leaves, and how much of it all bosses of a run do at most.</summary>
public readonly record struct LootRange(int Min, int Max, int Limit)
{
    /// <param name="left">By those before him.</param>
    public int Draw(ref Rng rng, int left) => Math.Min(rng.NextInt(Min, Max + 1), Limit - left);
}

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
    private int draftsOfBosses;
    private int equipsOfBosses;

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
                draftsOfBosses += LeaveFor(drafts, templates.Draft, loot.Drafts.Draw(ref rng, draftsOfBosses), place);
                equipsOfBosses += LeaveFor(equips, templates.RandomEquip, loot.RandomEquips.Draw(ref rng, equipsOfBosses), place);
                Leave(templates.Get(BoxDropType.Heal), 1, place);
                Leave(templates.SkillBox, director.IsLastBoss ? 0 : 1, place);
            }
            else if (mayLeaveEquip)
            {
                mayLeaveEquip = false;
                LeaveFor(equips, templates.RandomEquip, 1, place);
                resolver.FinishSpawn();
            }
        }
    }

    private int LeaveFor(PlayerLoot owner, Template drop, int count, Vector2 place)
    {
        int left = Leave(drop, count, place);
        owner.Leave(left);
        return left;
    }

    /// <returns>How many there really are, as some kinds are forbidden in some runs.</returns>
    private int Leave(Template drop, int count, Vector2 place)
    {
        int left = allowed.IsAllowed(Drop.KindOf(drop)) ? count : 0;
        for (int i = 0; i < left; i++)
        {
            PrepareDropSpawnSystem.Prepare(beginFrame.CreateBuffer(), new SpawnDrop(drop), place);
        }

        return left;
    }
}
