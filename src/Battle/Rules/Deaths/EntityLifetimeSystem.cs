/*
 * Runs down each EntityLifetime and marks the entity for its end, without drops, when the time is
 * up.
 */
namespace Brightloom.Vantra.Battle.Rules.Deaths;

public sealed class EntityLifetimeSystem(World world) : EntitySystem(world)
{
    private readonly Query mortals = world.With<EntityLifetime>();
    private readonly Components<EntityLifetime> lifetimes = world.Of<EntityLifetime>();
    private readonly EndSimulation endSimulation = world.Systems.Get<EndSimulation>();

    protected override void OnUpdate()
    {
        CommandBuffer commands = endSimulation.CreateBuffer();
        foreach (EntityRow mortal in mortals)
        {
            ref EntityLifetime lifetime = ref lifetimes[mortal];
            // Dividing stretches the time: with a Modifier of 2, a Delta of 0.02 takes off only
            // 0.01, so 3 seconds last 6.
            lifetime.Value -= Delta / lifetime.Modifier;
            if (lifetime.Value <= 0)
            {
                commands.Add(mortal, new DestroyEntityTag { DoNotProduceDrops = true });
            }
        }
    }
}
