using System.Runtime.InteropServices;

namespace Brightloom.Vantra.Battle.Rules.Drops;

/// <summary>A drop on its way to the hero: it shies away from him for a moment, then rushes to him faster and faster.</summary>
public struct DropPicking
{
    /// <summary>Where it lay.</summary>
    public Vector2 InitialPosition;

    /// <summary>Seconds since it has felt the call; below 0 it still lies there.</summary>
    public float Age;

    /// <summary>Away from the hero as he stood when it was called.</summary>
    public Vector2 Direction;

    public static DropPicking Begin(Vector2 drop, Vector2 player, float delay = 0)
    {
        Vector2 away = (drop - player).Direction();
        return new DropPicking { InitialPosition = drop, Age = -delay, Direction = away == Vector2.Zero ? Vector2.UnitY : away };
    }
}

/// <summary>On a drop that comes to the hero by itself, wherever he is.</summary>
public struct AutoCollect
{
    /// <summary>Seconds until it does.</summary>
    public float TimeTillCollect;
}

/// <summary>Calls the drops that lie near the hero.</summary>
public sealed class CollectDropsSystem(World world)
    : EntitySystem(world, world.With<Drop, LocalTransform>().Without<DropPicking, AnimatedSpawn>(), needed: world.With<PlayerData>())
{
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private readonly Components<PlayerData> players = world.Of<PlayerData>();
    private readonly Components<CollectDropField> fields = world.Of<CollectDropField>();
    private readonly EndSimulation endSimulation = world.Systems.Get<EndSimulation>();

    protected override void OnUpdate()
    {
        CommandBuffer commands = endSimulation.CreateBuffer();
        Vector2 player = players.Single().Position;
        float distance = fields.Single().Distance;
        foreach (EntityRow drop in Entities)
        {
            Vector2 place = transforms[drop].Point;
            if (Vector2.DistanceSquared(place, player) <= distance * distance)
            {
                commands.Add(drop, DropPicking.Begin(place, player));
            }
        }
    }
}

/// <summary>Calls the drops whose time is up, wherever they lie. After the last boss there is no time to lose.</summary>
public sealed class CollectAllAutoCollectSystem(World world, IGameStageDirector director) : EntitySystem(
    world, world.With<Drop, LocalTransform, AutoCollect>().Without<DropPicking, AnimatedSpawn>(), needed: world.With<PlayerData>())
{
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private readonly Components<AutoCollect> patience = world.Of<AutoCollect>();
    private readonly Components<PlayerData> players = world.Of<PlayerData>();
    private readonly EndSimulation endSimulation = world.Systems.Get<EndSimulation>();

    protected override void OnUpdate()
    {
        bool isLate = director.IsLastBoss;
        foreach (EntityRow drop in Entities)
        {
            patience[drop].TimeTillCollect -= Delta;
            if (isLate || patience[drop].TimeTillCollect < 0)
            {
                endSimulation.CreateBuffer().Add(drop, DropPicking.Begin(transforms[drop].Point, players.Single().Position));
            }
        }
    }
}

/// <summary>A magnet: all experience in the arena comes to the hero, the nearest first.</summary>
public sealed class CollectAllDropsSystem(World world) : OneShotSystem(world, needed: world.With<PlayerData>())
{
    /// <summary>Seconds by which each unit of the way delays the start, as if the call ran outwards.</summary>
    private const float DelayPerUnit = 0.04f;

    private const float MostDelay = 0.8f;

    private readonly Query waiting = world.With<Drop, LocalTransform>().Without<DropPicking>();
    private readonly Components<Drop> drops = world.Of<Drop>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private readonly Components<PlayerData> players = world.Of<PlayerData>();

    protected override void Run()
    {
        CommandBuffer commands = World.CreateBuffer();
        Vector2 player = players.Single().Position;
        foreach (EntityRow drop in waiting)
        {
            if (drops[drop].Kind is ExperienceDroppable)
            {
                Vector2 place = transforms[drop].Point;
                float delay = Math.Min(Vector2.Distance(place, player) * DelayPerUnit, MostDelay);
                commands.Remove<AnimatedSpawn>(drop);
                commands.Add(drop, DropPicking.Begin(place, player, delay));
            }
        }

        commands.Play();
    }
}

/// <summary>Moves the drops that were called, and hands over those that arrive.</summary>
public sealed class PickUpDropsSystem(World world, DropsHandler handler) : EntitySystem(world, needed: world.With<PlayerData>())
{
    /// <summary>Seconds for which a drop shies away.</summary>
    private const float BumpTime = 0.08f;

    private const float Bump = 0.3f;

    /// <summary>Units a second, at the start of the flight.</summary>
    private const float Speed = 2;

    /// <summary>By how much the speed grows in a second, once <see cref="SpeedUpTime"/> has passed.</summary>
    private const float SpeedOverTime = 30;

    private const float SpeedUpTime = 0.3f;

    /// <summary>How near it must be to have arrived.</summary>
    private const float Reach = 0.22f;

    private readonly Query called = world.With<Drop, DropPicking, LocalTransform>().Without<DestroyEntityTag>();
    private readonly Components<Drop> drops = world.Of<Drop>();
    private readonly Components<DropPicking> flights = world.Of<DropPicking>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private readonly Components<IgnoreByStatistic> ignored = world.Of<IgnoreByStatistic>();
    private readonly Components<PlayerData> players = world.Of<PlayerData>();
    private readonly Components<Revive> revives = world.Of<Revive>();
    private readonly EndSimulation endSimulation = world.Systems.Get<EndSimulation>();
    private readonly List<(IDrop Kind, bool IgnoreByStatistic)> taken = [];

    /// <summary>What has come to the hero in this frame.</summary>
    public ReadOnlySpan<(IDrop Kind, bool IgnoreByStatistic)> Taken => CollectionsMarshal.AsSpan(taken);

    protected override void OnUpdate()
    {
        taken.Clear();
        CommandBuffer commands = endSimulation.CreateBuffer();
        Vector2 player = players.Single().Position;

        // Somebody who lies on the ground can't take anything; it waits at his side.
        bool canTake = revives.Count == 0 || !revives.Single().IsReviving;
        foreach (EntityRow drop in called)
        {
            if (Move(ref flights[drop], ref transforms[drop], player) && canTake)
            {
                taken.Add((drops[drop].Kind, ignored.Has(drop)));
                commands.Add(drop, new DestroyEntityTag { SkipAnimation = true, DoNotProduceDrops = true });
            }
        }

        // Outside of the loop, as what they do may change the world.
        foreach ((IDrop kind, bool ignoreByStatistic) in taken)
        {
            handler.Process(kind, ignoreByStatistic);
        }
    }

    /// <returns>Whether it has arrived.</returns>
    private bool Move(ref DropPicking flight, ref LocalTransform transform, Vector2 player)
    {
        flight.Age += Delta;
        float time = flight.Age - BumpTime;
        if (time <= 0)
        {
            float share = Math.Max(0, flight.Age / BumpTime);
            transform.Point = flight.InitialPosition + (flight.Direction * (Bump * share * (2 - share)));
            return false;
        }

        float speed = Speed + (Math.Min(time / SpeedUpTime, 1) * time * SpeedOverTime);
        Vector2 way = player - transform.Point;
        transform.Point += way.Direction() * Math.Min(way.Length(), speed * Delta);
        return Vector2.DistanceSquared(transform.Point, player) < Reach * Reach;
    }
}
