/*
 * Sets the velocity of each chaser towards the hero anew on every update, from his position in
 * PlayerData and the chaser's own MoveSpeed. It writes only Velocity and leaves the change of
 * place to others.
 */
using Brightloom.Engine.Physics;

namespace Brightloom.Vantra.Battle.Rules.Movement;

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
        // Thrown entities are left out so that their throw is not overwritten, and those with
        // PushInDirection because they follow their own direction.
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
            // Zero is written on arrival and during a pause, since an old velocity would carry the
            // chaser on. Arrival is at a squared distance below 0.2, about 0.45 units.
            velocities[chaser].Value = chases[chaser].IsPaused || way.LengthSquared() < Arrived
                ? Vector2.Zero
                : way.Direction() * speeds[chaser].CurrentValue;
        }
    }
}
