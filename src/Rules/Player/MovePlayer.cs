using Brightloom.Engine.Physics;

namespace Brightloom.Vantra.Battle.Rules.Player;

/// <summary>Where the player's thumb is, in window pixels with Y down; on the hero.</summary>
public struct Steering
{
    /// <summary>Where the press began.</summary>
    public Vector2 Start;

    public Vector2 Now;

    public bool IsHeld;

    /// <summary>Steered by keys: there is a direction, but no thumb on the screen.</summary>
    public bool IsByKeys;

    /// <summary>The way dragged, as directions in the arena go: with Y up.</summary>
    public readonly Vector2 Drag => new(Now.X - Start.X, Start.Y - Now.Y);

    /// <param name="direction">As it goes in the arena, with Y up.</param>
    public static Steering Towards(Vector2 direction) => new() { Now = new Vector2(direction.X, -direction.Y) * 100, IsHeld = true };
}

/// <summary>Who steers the hero: the player, or a simulation in his place.</summary>
public interface ISteeringSource
{
    Steering Get();
}

/// <summary>Reads the thumb first thing in the frame, so that the hero answers in the same one.</summary>
public sealed class GetPlayerInputSystem(World world, ISteeringSource source) : EntitySystem(world)
{
    private readonly Components<Steering> steering = world.Of<Steering>();

    protected override void OnUpdate()
    {
        if (steering.Count > 0)
        {
            steering.Single() = source.Get();
        }
    }
}

/// <summary>Sends the hero where the thumb drags, always at full speed.</summary>
public sealed class MovePlayerSystem(World world)
    : EntitySystem(world, world.With<PlayerData, Steering, MoveSpeed>().With<LocalTransform, Velocity>())
{
    /// <summary>Drags shorter than this, in pixels squared, are a resting thumb: the hero keeps his way.</summary>
    private const float DeadZone = 10;

    private readonly Components<PlayerData> players = world.Of<PlayerData>();
    private readonly Components<Steering> steering = world.Of<Steering>();
    private readonly Components<MoveSpeed> speeds = world.Of<MoveSpeed>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private readonly Components<Velocity> velocities = world.Of<Velocity>();
    private readonly Components<Revive> revives = world.Of<Revive>();

    protected override void OnUpdate()
    {
        foreach (EntityRow hero in Entities)
        {
            ref PlayerData player = ref players[hero];
            player.Position = transforms[hero].Point;
            player.MovedInThisFrame = false;
            if (!steering[hero].IsHeld || (revives.Has(hero) && revives[hero].IsReviving))
            {
                velocities[hero].Value = Vector2.Zero;
                continue;
            }

            Vector2 drag = steering[hero].Drag;
            if (drag.LengthSquared() > DeadZone)
            {
                player.Orientation = drag;
                player.MovedInThisFrame = true;
                velocities[hero].Value = drag.Direction() * speeds[hero].CurrentValue;
            }
        }
    }
}

/// <summary>How long the hero has been on his feet in this run.</summary>
public sealed class PlayerMovementInfo
{
    public float TotalSeconds { get; private set; }

    public void RegisterMovement(float seconds) => TotalSeconds += seconds;
}

public sealed class CalculatePlayerWasInMovementSystem(World world, PlayerMovementInfo movement) : EntitySystem(world)
{
    private readonly Components<PlayerData> players = world.Of<PlayerData>();

    protected override void OnUpdate()
    {
        if (players.Count > 0 && players.Single().MovedInThisFrame)
        {
            movement.RegisterMovement(Delta);
        }
    }
}
