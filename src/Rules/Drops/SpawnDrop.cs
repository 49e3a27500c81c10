namespace Brightloom.Vantra.Battle.Rules.Drops;

/// <summary>An item on whoever leaves something behind, and then an entity of its own until that appears. Times in seconds.</summary>
/// <param name="Spread">How far from the fallen it lands.</param>
public record struct SpawnDrop(Template Prefab, float DelayBeforeSpawn = 0.5f, float DelayBeforePickUp = 0.2f, float Spread = 2);

/// <summary>A drop that has just appeared: it flies to its place in an arc, and nobody can pick it up yet.</summary>
public struct AnimatedSpawn
{
    /// <summary>Seconds of the flight.</summary>
    public const float Length = 0.35f;

    public Vector2 InitialPosition;

    public Vector2 GoalPosition;

    /// <summary>Seconds that it rests before it can be picked up.</summary>
    public float DelayBeforePickUp;

    public float Age;

    /// <summary>Of the flight, from 0 to 1.</summary>
    public readonly float Share => Math.Min(Age / Length, 1);

    /// <summary>Lets a drop fall out of somebody when the buffer is played.</summary>
    public static Entity Begin(CommandBuffer commands, Template drop, Vector2 from, Vector2 to, float delayBeforePickUp = 0)
    {
        Entity entity = commands.Create(drop);
        commands.Add(entity, LocalTransform.AtPoint(from));
        commands.Add(entity, new AnimatedSpawn { InitialPosition = from, GoalPosition = to, DelayBeforePickUp = delayBeforePickUp });
        return entity;
    }
}

/// <summary>Whoever dies lets go of the drops that he carried.</summary>
public sealed class PrepareDropSpawnSystem(World world)
    : EntitySystem(world, world.With<DestroyEntityTag, Items<SpawnDrop>, WorldTransform>())
{
    private readonly Components<DestroyEntityTag> deaths = world.Of<DestroyEntityTag>();
    private readonly Components<Items<SpawnDrop>> carried = world.Of<Items<SpawnDrop>>();
    private readonly Components<WorldTransform> places = world.Of<WorldTransform>();
    private readonly BeginFrame beginFrame = world.Systems.Get<BeginFrame>();

    protected override void OnUpdate()
    {
        foreach (EntityRow entity in Entities)
        {
            if (!deaths[entity].DoNotProduceDrops)
            {
                foreach (SpawnDrop drop in carried[entity])
                {
                    Prepare(beginFrame.CreateBuffer(), drop, places[entity].Point);
                }
            }
        }
    }

    public static void Prepare(CommandBuffer commands, in SpawnDrop drop, Vector2 place)
    {
        Entity delayed = commands.Create();
        commands.Add(delayed, drop);
        commands.Add(delayed, LocalTransform.AtPoint(place));
    }
}

/// <summary>Lets drops appear after their delays, each flying to a point of a circle around the fallen, but never behind a wall.</summary>
public sealed class SpawnDropSystem(World world, BattleRandom random) : EntitySystem(world, world.With<SpawnDrop, LocalTransform>())
{
    private readonly Components<SpawnDrop> drops = world.Of<SpawnDrop>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private readonly Walls walls = new(world);
    private readonly BeginFrame beginFrame = world.Systems.Get<BeginFrame>();
    private Rng rng = random.Next();

    protected override void OnUpdate()
    {
        foreach (EntityRow row in Entities)
        {
            ref SpawnDrop drop = ref drops[row];
            drop.DelayBeforeSpawn -= Delta;
            if (drop.DelayBeforeSpawn <= 0)
            {
                CommandBuffer commands = beginFrame.CreateBuffer();
                Vector2 place = transforms[row].Point;
                Vector2 goal = walls.Clamp(place + (Directions.At(rng.NextFloat(0, MathF.Tau)) * drop.Spread));
                AnimatedSpawn.Begin(commands, drop.Prefab, place, goal, drop.DelayBeforePickUp);
                commands.Destroy(row);
            }
        }
    }
}

public sealed class AnimateSpawnElementSystem(World world) : EntitySystem(world, world.With<AnimatedSpawn, LocalTransform>())
{
    private readonly Components<AnimatedSpawn> flights = world.Of<AnimatedSpawn>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private readonly EndSimulation endSimulation = world.Systems.Get<EndSimulation>();

    protected override void OnUpdate()
    {
        foreach (EntityRow drop in Entities)
        {
            ref AnimatedSpawn flight = ref flights[drop];
            if (flight.Age >= AnimatedSpawn.Length + flight.DelayBeforePickUp)
            {
                // Not before everybody has seen it at rest.
                endSimulation.CreateBuffer().Remove<AnimatedSpawn>(drop);
                continue;
            }

            flight.Age += Delta;
            transforms[drop].Point = Vector2.Lerp(flight.InitialPosition, flight.GoalPosition, flight.Share);
        }
    }
}
