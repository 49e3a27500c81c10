namespace Brightloom.Engine.Entities;

/// <summary>
/// Changes recorded now and made later, strictly in the order of recording. Playback is tolerant: what concerns an
/// entity that has ended since is skipped, an addition overwrites, a removal of what isn't there does nothing.
/// </summary>
public readonly struct CommandBuffer
{
    private readonly CommandLog log;
    private readonly int turn;

    internal CommandBuffer(CommandLog log)
    {
        this.log = log;
        turn = log.Turn;
    }

    /// <summary>
    /// Names an entity that will begin to exist at playback. Further commands can use it at once.
    /// </summary>
    public Entity Create()
    {
        Entity entity = log.World.Entities.Reserve();
        Record(new CreateCommand(entity));
        return entity;
    }

    /// <inheritdoc cref="Create()"/>
    public Entity Create(Template template)
    {
        Entity entity = log.World.Entities.Reserve();
        Record(new BuildCommand(entity, template));
        return entity;
    }

    public void Destroy(Entity entity) => Record(new DestroyCommand(entity));

    public void Add<T>(Entity entity, in T component) => Record(new AddCommand<T>(entity, component));

    public void Remove<T>(Entity entity) => Record(new RemoveCommand<T>(entity));

    /// <summary>Adds an item to the entity's <see cref="Items{T}"/>, which it is given if it has none.</summary>
    public void Append<T>(Entity entity, in T item) => Record(new AppendCommand<T>(entity, item));

    /// <inheritdoc cref="World.Attach"/>
    public void Attach(Entity child, Entity parent) => Record(new AttachCommand(child, parent));

    /// <summary>Makes all recorded changes. It can be done once; then take a new buffer.</summary>
    public void Play()
    {
        RefusePlayed();
        log.World.Play(log);
    }

    private void Record<TCommand>(in TCommand command)
        where TCommand : struct, ICommand
    {
        RefusePlayed();
        log.Record(command);
    }

    private void RefusePlayed()
    {
        if (log.Turn != turn)
        {
            throw new EntityException("This command buffer has been played. Take a new one each time you record.");
        }
    }

    private readonly record struct CreateCommand(Entity Entity) : ICommand
    {
        public void Play(World world) => world.Place(Entity);
    }

    private readonly record struct BuildCommand(Entity Entity, Template Template) : ICommand
    {
        public void Play(World world) => Template.Build(world, Entity);
    }

    private readonly record struct DestroyCommand(Entity Entity) : ICommand
    {
        public void Play(World world)
        {
            if (world.Exists(Entity))
            {
                world.Destroy(Entity);
            }
        }
    }

    private readonly record struct AddCommand<T>(Entity Entity, T Component) : ICommand
    {
        public void Play(World world)
        {
            if (world.Exists(Entity))
            {
                world.Add(Entity, Component);
            }
        }
    }

    private readonly record struct RemoveCommand<T>(Entity Entity) : ICommand
    {
        public void Play(World world)
        {
            if (world.Exists(Entity))
            {
                world.Remove<T>(Entity);
            }
        }
    }

    private readonly record struct AppendCommand<T>(Entity Entity, T Item) : ICommand
    {
        public void Play(World world)
        {
            if (!world.Exists(Entity))
            {
                return;
            }

            Components<Items<T>> lists = world.Of<Items<T>>();
            if (!lists.Has(Entity))
            {
                world.Add<Items<T>>(Entity);
            }

            lists[Entity].Add(Item);
        }
    }

    private readonly record struct AttachCommand(Entity Child, Entity Parent) : ICommand
    {
        public void Play(World world)
        {
            if (world.Exists(Child) && (Parent == Entity.None || world.Exists(Parent)))
            {
                world.Attach(Child, Parent);
            }
        }
    }
}
