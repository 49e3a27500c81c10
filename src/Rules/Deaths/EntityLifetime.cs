/*
 * Counts each EntityLifetime down by the frame time and, at zero or below, queues a
 * DestroyEntityTag that forbids drops.
 */
namespace Brightloom.Vantra.Battle.Rules.Deaths;

/// <summary>Ends by itself, without leaving anything behind.</summary>
public struct EntityLifetime(float seconds)
{
    /// <summary>Seconds left.</summary>
    public float Value = seconds;

    /// <summary>By this factor it lives longer.</summary>
    public float Modifier = 1;
}

public sealed class EntityLifetimeSystem(World world) : EntitySystem(world, world.With<EntityLifetime>())
{
    private readonly Components<EntityLifetime> lifetimes = world.Of<EntityLifetime>();
    private readonly EndSimulation endSimulation = world.Systems.Get<EndSimulation>();

    protected override void OnUpdate()
    {
        CommandBuffer commands = endSimulation.CreateBuffer();
        foreach (EntityRow mortal in Entities)
        {
            ref EntityLifetime lifetime = ref lifetimes[mortal];
            // The modifier slows the countdown and leaves the stored seconds alone, so changing it
            // affects only the time still left: at 2, a Value of 3 lasts 6 seconds.
            lifetime.Value -= Delta / lifetime.Modifier;
            if (lifetime.Value <= 0)
            {
                commands.Add(mortal, new DestroyEntityTag { DoNotProduceDrops = true });
            }
        }
    }
}
