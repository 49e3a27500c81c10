/*
 * Writes velocities, not positions, for two kinds of runners: those that chase the hero and those
 * that keep one direction. An entity with both components is left to PushInDirectionSystem. Both
 * systems pass over anyone with FreezeMovement, so the velocity given by a throw isn't overwritten
 * here until the freeze is removed.
 */
using Brightloom.Engine.Physics;

namespace Brightloom.Vantra.Battle.Rules.Movement;

/// <summary>Runs at the hero.</summary>
public struct ChasePlayer
{
    /// <summary>
    /// While this is set, the velocity is written as zero in each update, so the chaser doesn't
    /// glide on.
    /// </summary>
    public bool IsPaused;
}

/// <summary>Sends everybody who chases the hero straight at him; the physics lets them flow around each other.</summary>
public sealed class MoveEnemySystem(World world) : EntitySystem(
    world,
    world.With<ChasePlayer, MoveSpeed>().With<LocalTransform, Velocity>().Without<FreezeMovement, PushInDirection>(),
    needed: world.With<PlayerData>())
{
    /// <summary>Squared distance at which a chaser has arrived.</summary>
    private const float Arrived = 0.2f;

    private readonly Components<ChasePlayer> chases = world.Of<ChasePlayer>();
    private readonly Components<MoveSpeed> speeds = world.Of<MoveSpeed>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private readonly Components<Velocity> velocities = world.Of<Velocity>();
    private readonly Components<PlayerData> players = world.Of<PlayerData>();

    protected override void OnUpdate()
    {
        Vector2 player = players.Single().Position;
        foreach (EntityRow chaser in Entities)
        {
            Vector2 way = player - transforms[chaser].Point;
            // Arrived is a square: 0.2 means about 0.45 units from the hero. Further off, the
            // chaser goes at its full CurrentValue, without slowing as it comes near.
            velocities[chaser].Value = chases[chaser].IsPaused || way.LengthSquared() < Arrived
                ? Vector2.Zero
                : way.Direction() * speeds[chaser].CurrentValue;
        }
    }
}

/// <summary>Runs straight on, whatever is in the way.</summary>
public struct PushInDirection
{
    public Vector2 TargetDirection;
}

public sealed class PushInDirectionSystem(World world)
    : EntitySystem(world, world.With<PushInDirection, MoveSpeed, Velocity>().Without<FreezeMovement>())
{
    private readonly Components<PushInDirection> directions = world.Of<PushInDirection>();
    private readonly Components<MoveSpeed> speeds = world.Of<MoveSpeed>();
    private readonly Components<Velocity> velocities = world.Of<Velocity>();

    protected override void OnUpdate()
    {
        foreach (EntityRow row in Entities)
        {
            // A zero direction leaves the velocity as it was. The length of any other doesn't
            // matter: (0, 10) at speed 2 gives (0, 2).
            if (directions[row].TargetDirection != Vector2.Zero)
            {
                velocities[row].Value = directions[row].TargetDirection.Direction() * speeds[row].CurrentValue;
            }
        }
    }
}
