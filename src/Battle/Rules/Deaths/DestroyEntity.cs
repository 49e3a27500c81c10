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

public sealed class DestroyWithSystem(World world) : EntitySystem(world)
{
    private readonly Query dependents = world.With<DestroyWith>().Without<DestroyEntityTag>();
    private readonly Components<DestroyWith> owners = world.Of<DestroyWith>();
    private readonly BeginFrame beginFrame = world.Systems.Get<BeginFrame>();

    protected override void OnUpdate()
    {
        foreach (EntityRow dependent in dependents)
        {
            if (!World.Exists(owners[dependent].Entity))
            {
                beginFrame.CreateBuffer().Add(dependent, default(DestroyEntityTag));
            }
        }
    }
}
