/*
 * Turns hits into throws and lets them wear off. ProcessImpulsesSystem writes the victim's
 * velocity and records a FreezeMovement, which keeps MoveEnemySystem and PushInDirectionSystem
 * from writing their own over it. RemoveMovementFreezeSystem counts the freeze down and takes it
 * away, after which they steer again.
 */
using Brightloom.Engine.Physics;

namespace Brightloom.Vantra.Battle.Rules.Movement;

/// <summary>Throws back whom it hurts.</summary>
public struct ImpulseDealer
{
    public float Value;
}

/// <summary>Can be thrown back, by blows stronger than this.</summary>
public struct ImpulseTaker
{
    public float Value;
}

/// <summary>Throws the victims of this frame's blows away from the hero.</summary>
public sealed class ProcessImpulsesSystem(World world) : EntitySystem(world, needed: world.With<PlayerData>())
{
    private const float FreezeSeconds = 0.5f;

    private readonly DamageOnCollisionSystem damage = world.Systems.Get<DamageOnCollisionSystem>();
    private readonly Components<ImpulseDealer> dealers = world.Of<ImpulseDealer>();
    private readonly Components<ImpulseTaker> takers = world.Of<ImpulseTaker>();
    private readonly Components<Velocity> velocities = world.Of<Velocity>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private readonly Components<PlayerData> players = world.Of<PlayerData>();
    private readonly EndSimulation endSimulation = world.Systems.Get<EndSimulation>();

    protected override void OnUpdate()
    {
        Vector2 player = players.Single().Position;
        foreach (ref readonly VisualHit hit in damage.Hits)
        {
            // Both sides must carry an impulse value, and equal ones do nothing.
            if (dealers.TryGet(hit.ShotEntity, out ImpulseDealer dealer) && takers.TryGet(hit.HitEntity, out ImpulseTaker taker)
                && dealer.Value > taker.Value && velocities.Has(hit.HitEntity))
            {
                Vector2 away = (transforms[hit.HitEntity].Point - player).Direction();
                // A dealer of 8 against a taker of 3 gives a speed of 5. The value is set, not
                // added, so of several blows in one frame the last that passes the test stands,
                // even if it is weaker.
                velocities[hit.HitEntity].Value = away * (dealer.Value - taker.Value);
                endSimulation.CreateBuffer().Add(hit.HitEntity, new FreezeMovement { Value = FreezeSeconds });
            }
        }
    }
}

/// <summary>Thrown back: until this ends, the entity flies on as it was thrown.</summary>
public struct FreezeMovement
{
    /// <summary>Seconds left.</summary>
    public float Value;
}

public sealed class RemoveMovementFreezeSystem(World world) : EntitySystem(world, world.With<FreezeMovement>())
{
    private readonly Components<FreezeMovement> freezes = world.Of<FreezeMovement>();

    protected override void OnUpdate()
    {
        CommandBuffer commands = World.CreateBuffer();
        foreach (EntityRow row in Entities)
        {
            freezes[row].Value -= Delta;
            // Exactly 0 still holds: 0.5 seconds at 0.25 a frame goes to 0.25, 0 and -0.25, and
            // ends in the third frame.
            if (freezes[row].Value < 0)
            {
                commands.Remove<FreezeMovement>(row);
            }
        }

        // Played after the loop, so that the set of frozen entities isn't changed while it is
        // walked through.
        commands.Play();
    }
}
