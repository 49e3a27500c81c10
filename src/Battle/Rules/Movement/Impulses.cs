/*
 * Turns blows into throws and ends them again. ProcessImpulsesSystem reads the hits gathered by
 * DamageOnCollisionSystem, compares the ImpulseDealer of the shot with the ImpulseTaker of the
 * victim, sets the victim's Velocity and requests a FreezeMovement. That component keeps the
 * movement systems from overwriting the velocity, until RemoveMovementFreezeSystem has counted it
 * down and removed it.
 */
using Brightloom.Engine.Physics;

namespace Brightloom.Vantra.Battle.Rules.Movement;

/// <summary>Throws back whom it hurts.</summary>
public struct ImpulseDealer
{
    /// <summary>
    /// Only what exceeds the victim's ImpulseTaker counts, and that surplus becomes the speed of
    /// the throw.
    /// </summary>
    public float Value;
}

/// <summary>Can be thrown back, by blows stronger than this.</summary>
public struct ImpulseTaker
{
    /// <summary>
    /// Taken off the dealer's value, so it both blocks weak blows and softens strong ones; an equal
    /// blow throws nobody.
    /// </summary>
    public float Value;
}

/// <summary>Throws the victims of this frame's blows away from the hero.</summary>
public sealed class ProcessImpulsesSystem : EntitySystem
{
    private const float FreezeSeconds = 0.5f;

    private readonly DamageOnCollisionSystem damage;
    private readonly Components<ImpulseDealer> dealers;
    private readonly Components<ImpulseTaker> takers;
    private readonly Components<Velocity> velocities;
    private readonly Components<LocalTransform> transforms;
    private readonly Components<PlayerData> players;
    private readonly EndSimulation endSimulation;

    public ProcessImpulsesSystem(World world)
        : base(world)
    {
        damage = world.Systems.Get<DamageOnCollisionSystem>();
        dealers = world.Of<ImpulseDealer>();
        takers = world.Of<ImpulseTaker>();
        velocities = world.Of<Velocity>();
        transforms = world.Of<LocalTransform>();
        players = world.Of<PlayerData>();
        endSimulation = world.Systems.Get<EndSimulation>();
        Require<PlayerData>();
    }

    protected override void OnUpdate()
    {
        Vector2 player = players.Single().Position;
        foreach (ref readonly VisualHit hit in damage.Hits)
        {
            // Each condition guards what follows: both sides must take part in throws, the blow
            // must be the stronger, and the victim must have a Velocity to write.
            if (dealers.TryGet(hit.ShotEntity, out ImpulseDealer dealer) && takers.TryGet(hit.HitEntity, out ImpulseTaker taker)
                && dealer.Value > taker.Value && velocities.Has(hit.HitEntity))
            {
                // Measured from the hero, not from the shot, so a shot that strikes from behind
                // still drives the victim away from him.
                Vector2 away = (transforms[hit.HitEntity].Point - player).Direction();
                // Assigned, not added: a dealer of 5 against a taker of 2 gives speed 3, and of
                // several such blows in one frame the last one counts.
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

public sealed class RemoveMovementFreezeSystem : EntitySystem
{
    private readonly Query frozen;
    private readonly Components<FreezeMovement> freezes;

    public RemoveMovementFreezeSystem(World world)
        : base(world)
    {
        frozen = world.With<FreezeMovement>();
        freezes = world.Of<FreezeMovement>();
        Require(frozen);
    }

    protected override void OnUpdate()
    {
        CommandBuffer commands = World.CreateBuffer();
        foreach (EntityRow row in frozen)
        {
            // The test is for less than zero: 0.5 seconds with steps of 0.25 go to 0.25, 0 and
            // -0.25, so the third update ends the freeze.
            freezes[row].Value -= Delta;
            if (freezes[row].Value < 0)
            {
                commands.Remove<FreezeMovement>(row);
            }
        }

        // The removals are played after the loop, so that the rows being walked do not change
        // underneath it.
        commands.Play();
    }
}
