using Brightloom.Framework.Utils.Random;
using Keystave.Modules;

namespace Brightloom.Vantra.Battle.Rules.Drops;

public enum BoxDropType
{
    Magnet,
    Heal,
    Bomb,
    GoldCoin,
    GoldThreeCoins,
    GoldBag,
    GoldChest,
    None,
}

/// <summary>One of the things that may be in a box.</summary>
public readonly record struct BoxDropWeight(BoxDropType Type, float Weight);

/// <summary>Changes what is in the boxes of the next run.</summary>
public interface IDropWeightProcessor
{
    Priority Priority { get; }

    IEnumerable<BoxDropWeight> Process(IEnumerable<BoxDropWeight> weights);
}

/// <summary>Knows what is in the boxes of each wave.</summary>
public interface IBoxSpawner
{
    /// <returns>False if all of them would be empty, as boxes of gold are in a run without gold.</returns>
    bool RegisterDropWave(int waveId, IEnumerable<BoxDropWeight> boxDropWeights);
}

/// <inheritdoc cref="IBoxSpawner"/>
public sealed class BoxSpawner(BattleRandom random) : IBoxSpawner
{
    private readonly List<IDropWeightProcessor> processors = [];
    private readonly Dictionary<int, WeightedMap<BoxDropType>> waves = [];

    /// <summary>It must come before the run's waves are made.</summary>
    public void Register(IDropWeightProcessor processor) => processors.Add(processor);

    public bool RegisterDropWave(int waveId, IEnumerable<BoxDropWeight> boxDropWeights)
    {
        IEnumerable<BoxDropWeight> weights = processors
            .OrderByDescending(processor => processor.Priority)
            .Aggregate(boxDropWeights, (changed, processor) => processor.Process(changed));
        (BoxDropType Type, int Weight)[] chances = [.. weights.Select(weight => (weight.Type, (int)(weight.Weight * 1000)))];
        if (chances.All(chance => chance.Weight <= 0))
        {
            throw new ArgumentException($"The boxes of wave {waveId} have nothing in them, not even a chance of {BoxDropType.None}.");
        }

        waves[waveId] = new WeightedMap<BoxDropType>(random.NextSource(), chances);
        return chances.Any(chance => chance is { Weight: > 0, Type: not BoxDropType.None });
    }

    /// <summary>What is in a box; nothing if its wave was never told of.</summary>
    public BoxDropType Open(int waveId) => waves.TryGetValue(waveId, out WeightedMap<BoxDropType>? map) ? map.Get() : BoxDropType.None;
}

/// <summary>A box in the arena: one blow opens it.</summary>
public struct BoxTag;

/// <summary>Lets what was in them fall out of boxes that are broken.</summary>
public sealed class OpenBoxesSystem(World world, BoxSpawner boxes)
    : EntitySystem(world, world.With<BoxTag, DestroyEntityTag>().With<WaveId, LocalTransform>())
{
    private readonly SpawnBoxDropSystem drops = world.Systems.Get<SpawnBoxDropSystem>();
    private readonly Components<DestroyEntityTag> deaths = world.Of<DestroyEntityTag>();
    private readonly Components<WaveId> waves = world.Of<WaveId>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();

    protected override void OnUpdate()
    {
        foreach (EntityRow box in Entities)
        {
            // One that is only cleared away stays shut.
            if (deaths[box] is { SkipAnimation: false, DoNotProduceDrops: false })
            {
                drops.Request(new BoxDrop(boxes.Open(waves[box].Id), transforms[box].Point));
            }
        }
    }
}

/// <summary>Something that comes out of a box, or as if it did.</summary>
public readonly record struct BoxDrop(BoxDropType Type, Vector2 Position, bool IgnoreByStatistic = false);

public sealed class SpawnBoxDropSystem(World world, IDropTemplates templates) : RequestSystem<BoxDrop>(world)
{
    protected override void Fulfil(in BoxDrop request)
    {
        if (request.Type == BoxDropType.None)
        {
            return;
        }

        CommandBuffer commands = World.CreateBuffer();
        Entity drop = AnimatedSpawn.Begin(commands, templates.Get(request.Type), request.Position, request.Position);
        if (request.IgnoreByStatistic)
        {
            commands.Add(drop, default(IgnoreByStatistic));
        }

        commands.Play();
    }
}
