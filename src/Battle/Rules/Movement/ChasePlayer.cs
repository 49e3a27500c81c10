/*
 * Drives enemies by writing their Velocity, either towards the hero (MoveEnemySystem) or along a
 * fixed direction (PushInDirectionSystem). The queries divide the work: an entity with
 * PushInDirection is left out of the chase, so the two systems do not overwrite each other. Both
 * leave out FreezeMovement, which lets a velocity given by a throw last until the freeze is
 * removed.
 */
using Brightloom.Engine.Physics;

namespace Brightloom.Vantra.Battle.Rules.Movement;

/// <summary>Runs at the hero.</summary>
public struct ChasePlayer
{
    /// <summary>
    /// While set, the chaser's velocity is written as zero on each update, so it stands instead of
    /// drifting on.
    /// </summary>
    public bool IsPaused;
}

/// <summary>Sends everybody who chases the hero straight at him; the physics lets them flow around each other.</summary>
public sealed class MoveEnemySystem : EntitySystem
{
    /// <summary>Squared distance at which a chaser has arrived.</summary>
    private const float Arrived = 0.2f;

    private readonly Query chasers;
    private readonly Components<ChasePlayer> chases;
    private readonly Components<MoveSpeed> speeds;
    private readonly Components<LocalTransform> transforms;
    private readonly Components<Velocity> velocities;
    private readonly Components<PlayerData> players;

    public MoveEnemySystem(World world)
        : base(world)
    {
        chasers = world.With<ChasePlayer, MoveSpeed>().With<LocalTransform, Velocity>().Without<FreezeMovement, PushInDirection>();
        chases = world.Of<ChasePlayer>();
        speeds = world.Of<MoveSpeed>();
        transforms = world.Of<LocalTransform>();
        velocities = world.Of<Velocity>();
        players = world.Of<PlayerData>();
        Require<PlayerData>();
    }

    protected override void OnUpdate()
    {
        Vector2 player = players.Single().Position;
        foreach (EntityRow chaser in chasers)
        {
            Vector2 way = player - transforms[chaser].Point;
            // Compares squared lengths, so the stopping distance is about 0.45 units: at 0.4 away
            // the square is 0.16 and the chaser stops, at 0.5 it is 0.25 and it runs on.
            velocities[chaser].Value = chases[chaser].IsPaused || way.LengthSquared() < Arrived
                ? Vector2.Zero
                : way.Direction() * speeds[chaser].CurrentValue;
        }
    }
}

/// <summary>Runs straight on, whatever is in the way.</summary>
public struct PushInDirection
{
    /// <summary>
    /// Zero gives no push and leaves the velocity untouched.
    /// </summary>
    public Vector2 TargetDirection;
}

public sealed class PushInDirectionSystem(World world) : EntitySystem(world)
{
    /// <summary>
    /// Needs no LocalTransform and no hero, as the way does not depend on any place.
    /// </summary>
    private readonly Query pushed = world.With<PushInDirection, MoveSpeed, Velocity>().Without<FreezeMovement>();
    private readonly Components<PushInDirection> directions = world.Of<PushInDirection>();
    private readonly Components<MoveSpeed> speeds = world.Of<MoveSpeed>();
    private readonly Components<Velocity> velocities = world.Of<Velocity>();

    protected override void OnUpdate()
    {
        foreach (EntityRow row in pushed)
        {
            // Skipping zero is not a stop: the entity keeps whatever velocity it had before.
            if (directions[row].TargetDirection != Vector2.Zero)
            {
                velocities[row].Value = directions[row].TargetDirection.Direction() * speeds[row].CurrentValue;
            }
        }
    }
}
