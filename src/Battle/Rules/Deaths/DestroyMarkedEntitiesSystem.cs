/*
 * Destroys what carries a DestroyEntityTag, together with the companions listed in its
 * DestroysWithItself items, and reports deaths of wave members to the wave's counter. The
 * destroying is queued during the walk and played after it, so the components of each marked
 * entity can still be read when its turn comes.
 */
namespace Brightloom.Vantra.Battle.Rules.Deaths;

/// <summary>The last rule of the frame: who was marked for it, ends, with all children.</summary>
public sealed class DestroyMarkedEntitiesSystem : EntitySystem
{
    private readonly Query marked;
    private readonly Components<WaveId> waves;
    private readonly Components<QuickRespawn> replaced;
    private readonly Components<Items<WaveData>> counters;
    private readonly Components<Items<DestroysWithItself>> companions;

    public DestroyMarkedEntitiesSystem(World world)
        : base(world)
    {
        marked = world.With<DestroyEntityTag>();
        waves = world.Of<WaveId>();
        replaced = world.Of<QuickRespawn>();
        counters = world.Of<Items<WaveData>>();
        companions = world.Of<Items<DestroysWithItself>>();
        Require(marked);
    }

    protected override void OnUpdate()
    {
        CommandBuffer commands = World.CreateBuffer();
        foreach (EntityRow entity in marked)
        {
            // Single is only asked for when a counter exists; without one, the death goes
            // uncounted.
            if (waves.Has(entity) && counters.Count > 0)
            {
                counters.Single().UpdateKilledAmount(waves[entity].EnemyTypeId, replaced.Has(entity));
            }

            if (companions.Has(entity))
            {
                // Companions are destroyed without being marked, so this loop neither counts them
                // for a wave nor follows companions of their own.
                foreach (DestroysWithItself companion in companions[entity])
                {
                    commands.Destroy(companion.Entity);
                }
            }

            commands.Destroy(entity);
        }

        commands.Play();
    }
}
