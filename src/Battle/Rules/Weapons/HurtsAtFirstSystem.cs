/*
 * Counts down the time of each blast and then takes away its Collider, while the entity stays.
 * Without one it no longer matches the query, so its countdown stops too.
 */
using Brightloom.Engine.Physics;

namespace Brightloom.Vantra.Battle.Rules.Weapons;

public sealed class HurtsAtFirstSystem(World world) : EntitySystem(world)
{
    private readonly Query blasts = world.With<HurtsAtFirst, Collider>();
    private readonly Components<HurtsAtFirst> left = world.Of<HurtsAtFirst>();
    private readonly EndSimulation endSimulation = world.Systems.Get<EndSimulation>();

    protected override void OnUpdate()
    {
        foreach (EntityRow blast in blasts)
        {
            left[blast].Seconds -= Delta;
            if (left[blast].Seconds <= 0)
            {
                // Put off through a buffer, as the loop still runs over the query that this
                // changes.
                endSimulation.CreateBuffer().Remove<Collider>(blast);
            }
        }
    }
}
