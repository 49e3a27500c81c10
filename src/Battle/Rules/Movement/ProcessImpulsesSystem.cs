/*
 * Goes through the hits that DamageOnCollisionSystem holds and throws each victim whose
 * ImpulseTaker is weaker than the shot's ImpulseDealer. The throw is a Velocity written at once,
 * followed by a FreezeMovement through the EndSimulation buffer, which keeps MoveEnemySystem from
 * steering the victim meanwhile.
 */
using Brightloom.Engine.Physics;
using Brightloom.Vantra.Battle.Show.Feedback;

namespace Brightloom.Vantra.Battle.Rules.Movement;

/// <summary>Throws the victims of this frame's blows away from the hero.</summary>
public sealed class ProcessImpulsesSystem : EntitySystem
{
    /// <summary>
    /// How long a thrown entity goes without steering; the strength of the blow changes its speed,
    /// not this time.
    /// </summary>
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
            // A hit without a dealer or taker is passed over, and so is one of equal strength,
            // which would give speed zero and yet freeze the victim.
            if (dealers.TryGet(hit.ShotEntity, out ImpulseDealer dealer) && takers.TryGet(hit.HitEntity, out ImpulseTaker taker)
                && dealer.Value > taker.Value && velocities.Has(hit.HitEntity))
            {
                Vector2 away = (transforms[hit.HitEntity].Point - player).Direction();
                // A dealer of 4 against a taker of 1 throws at speed 3, replacing the velocity the
                // victim had.
                velocities[hit.HitEntity].Value = away * (dealer.Value - taker.Value);
                endSimulation.CreateBuffer().Add(hit.HitEntity, new FreezeMovement { Value = FreezeSeconds });
            }
        }
    }
}
