namespace Brightloom.Vantra.Battle.Rules.Deaths;

/// <summary>
/// Asks for the end of an entity. It lives until the frame ends, so that whoever cares about deaths meets it with this.
/// </summary>
public struct DestroyEntityTag
{
    /// <summary>It vanishes at once instead of unravelling.</summary>
    public bool SkipAnimation;

    /// <summary>It leaves nothing behind: no drops, no experience, no reward.</summary>
    public bool DoNotProduceDrops;
}

/// <summary>An item on an entity: whom it takes along when it ends.</summary>
public struct DestroysWithItself : IHoldsEntities
{
    public Entity Entity;

    public void Remap(TemplateCopies copies) => Entity = copies[Entity];
}

/// <summary>The last rule of the frame: who was marked for it, ends, with all children.</summary>
public sealed class DestroyMarkedEntitiesSystem(World world) : EntitySystem(world, world.With<DestroyEntityTag>())
{
    private readonly Components<WaveId> waves = world.Of<WaveId>();
    private readonly Components<QuickRespawn> replaced = world.Of<QuickRespawn>();
    private readonly Components<Items<WaveData>> counters = world.Of<Items<WaveData>>();
    private readonly Components<Items<DestroysWithItself>> companions = world.Of<Items<DestroysWithItself>>();

    protected override void OnUpdate()
    {
        CommandBuffer commands = World.CreateBuffer();
        foreach (EntityRow entity in Entities)
        {
            if (waves.Has(entity) && counters.Count > 0)
            {
                counters.Single().UpdateKilledAmount(waves[entity].EnemyTypeId, replaced.Has(entity));
            }

            if (companions.Has(entity))
            {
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

/// <summary>Ends some frames after that entity has.</summary>
public struct DestroyWith : IHoldsEntities
{
    public Entity Entity;

    public void Remap(TemplateCopies copies) => Entity = copies[Entity];
}

public sealed class DestroyWithSystem(World world)
    : EntitySystem(world, world.With<DestroyWith>().Without<DestroyEntityTag>())
{
    private readonly Components<DestroyWith> owners = world.Of<DestroyWith>();
    private readonly BeginFrame beginFrame = world.Systems.Get<BeginFrame>();

    protected override void OnUpdate()
    {
        foreach (EntityRow dependent in Entities)
        {
            if (!World.Exists(owners[dependent].Entity))
            {
                beginFrame.CreateBuffer().Add(dependent, default(DestroyEntityTag));
            }
        }
    }
}
