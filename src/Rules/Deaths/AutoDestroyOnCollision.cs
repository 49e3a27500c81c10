/*
 * Turns the first touch of a fitting collider into a countdown. The system walks the physics
 * overlaps, takes whichever side has AutoDestroyOnCollision as the owner, and queues an
 * EntityLifetime in exchange for that component, so touches in later steps don't start the
 * countdown anew.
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

public sealed class AutoDestroyOnCollisionSystem(World world) : EntitySystem(world, needed: world.With<AutoDestroyOnCollision>())
{
    private readonly PhysicsSystem physics = world.Systems.Get<PhysicsSystem>();
    private readonly EndSimulation endSimulation = world.Systems.Get<EndSimulation>();
    private readonly Components<AutoDestroyOnCollision> owners = world.Of<AutoDestroyOnCollision>();
    private readonly Components<Collider> colliders = world.Of<Collider>();

    protected override void OnUpdate()
    {
        foreach (Overlap overlap in physics.Overlaps)
        {
            (Entity owner, Entity touched) = owners.Has(overlap.Sensor) ? (overlap.Sensor, overlap.Other) : (overlap.Other, overlap.Sensor);
            // One shared bit is enough: a category of 4 matches a mask of 6, a category of 1
            // doesn't.
            if (owners.Has(owner) && colliders.Has(touched) && (colliders[touched].Category & owners[owner].CollideWith) != 0)
            {
                CommandBuffer commands = endSimulation.CreateBuffer();
                // Both changes wait in the buffer, so a second fitting overlap in the same step
                // queues them again.
                commands.Add(owner, new EntityLifetime(owners[owner].Delay));
                commands.Remove<AutoDestroyOnCollision>(owner);
            }
        }
    }
}
