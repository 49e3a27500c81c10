/*
 * Waits for an entity with AutoDestroyOnCollision to touch something of the wanted categories,
 * then gives it an EntityLifetime of Delay seconds. EntityLifetimeSystem counts that down and
 * marks the entity for its end.
 */
using Brightloom.Engine.Physics;

namespace Brightloom.Vantra.Battle.Rules.Deaths;

/// <summary>Touching something of these categories starts its last seconds.</summary>
public struct AutoDestroyOnCollision
{
    /// <summary>Seconds from the touch to the end.</summary>
    public float Delay;

    /// <summary>See <see cref="CollisionLayers"/>.</summary>
    public uint CollideWith;
}

public sealed class AutoDestroyOnCollisionSystem : EntitySystem
{
    private readonly PhysicsSystem physics;
    private readonly EndSimulation endSimulation;
    private readonly Components<AutoDestroyOnCollision> owners;
    private readonly Components<Collider> colliders;

    public AutoDestroyOnCollisionSystem(World world)
        : base(world)
    {
        physics = world.Systems.Get<PhysicsSystem>();
        endSimulation = world.Systems.Get<EndSimulation>();
        owners = world.Of<AutoDestroyOnCollision>();
        colliders = world.Of<Collider>();
        Require<AutoDestroyOnCollision>();
    }

    protected override void OnUpdate()
    {
        foreach (Overlap overlap in physics.Overlaps)
        {
            (Entity owner, Entity touched) = owners.Has(overlap.Sensor) ? (overlap.Sensor, overlap.Other) : (overlap.Other, overlap.Sensor);
            // The line above falls back to the other side without checking it, so the owner is
            // tested here. Categories are bits, and one in common is enough: 4 against a
            // CollideWith of 6 gives 4 and matches, 4 against 3 gives 0 and doesn't.
            if (owners.Has(owner) && colliders.Has(touched) && (colliders[touched].Category & owners[owner].CollideWith) != 0)
            {
                CommandBuffer commands = endSimulation.CreateBuffer();
                commands.Add(owner, new EntityLifetime(owners[owner].Delay));
                // Only the first touch may start the countdown; if this stayed, touches in later
                // frames would ask for a new lifetime again.
                commands.Remove<AutoDestroyOnCollision>(owner);
            }
        }
    }
}
