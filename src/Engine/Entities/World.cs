using System.Diagnostics;
using Brightloom.Engine.Entities.Systems;

namespace Brightloom.Engine.Entities;

/// <summary>
/// Holds all entities of the battle, their components and the systems that move them. While a query loop runs, what
/// changes an entity's set of components goes to a <see cref="CommandBuffer"/> instead.
/// </summary>
[DebuggerTypeProxy(typeof(WorldInDebugger))]
public sealed class World
{
    private readonly Storage storage = new();
    private readonly FamilyTree families;
    private readonly Stack<CommandLog> playedLogs = [];

    public World()
    {
        families = new FamilyTree(this);
        Systems = new SystemRegistry(this);
    }

    public SystemRegistry Systems { get; }

    /// <summary>How many entities exist.</summary>
    public int Count => Entities.Alive;

    /// <summary>Length of this frame in seconds of game time.</summary>
    public float Delta { get; private set; }

    /// <summary>Seconds of game time since the world began.</summary>
    public double Now { get; private set; }

    internal CommandTracks Commands { get; } = new();

    internal EntityTable Entities => storage.Entities;

    internal int RunningLoops { get; set; }

    /// <summary>One frame: all systems, in their order.</summary>
    public void Update(float delta)
    {
        Delta = delta;
        Now += delta;
        if (storage.IsSparse)
        {
            Squeeze();
        }

        Systems.Root.Update();
    }

    /// <summary>All components of one type; keep it in a field.</summary>
    public Components<T> Of<T>() => storage.Of<T>();

    /// <summary>Begins a query for the entities that have these components.</summary>
    public Query With<T>() => new(this, [Of<T>()], [], []);

    public Query With<T1, T2>() => With<T1>().With<T2>();

    public Query With<T1, T2, T3>() => With<T1, T2>().With<T3>();

    /// <summary>Begins a query for the entities that have at least one of these components.</summary>
    public Query WithAny<T1, T2>() => new Query(this, [], [], []).WithAny<T1, T2>();

    public bool Exists(Entity entity) => Entities.TryGetSlot(entity, out _);

    public Entity Create()
    {
        RefuseInsideLoop();
        Entity entity = Entities.Reserve();
        storage.Place(entity);
        return entity;
    }

    /// <summary>Makes a copy of the template with all its children.</summary>
    public Entity Create(Template template)
    {
        RefuseInsideLoop();
        Entity entity = Entities.Reserve();
        template.Build(this, entity);
        return entity;
    }

    /// <summary>Ends an entity and, before it, all its children.</summary>
    public void Destroy(Entity entity)
    {
        RefuseInsideLoop();
        int slot = SlotOf(entity);
        if (families.Includes(entity))
        {
            families.Detach(entity);
            while (families.FirstChildOf(entity) is var child && child != Entity.None)
            {
                Destroy(child);
            }
        }

        storage.RemoveAll(slot);
        Entities.Release(entity);
    }

    /// <summary>Gives the entity a component, or overwrites the one it has.</summary>
    public void Add<T>(Entity entity, in T component)
    {
        RefuseInsideLoop();
        storage.Set(SlotOf(entity), component);
    }

    /// <summary>Gives the entity a tag, an empty list of <see cref="Items{T}"/> or another component as it is when new.</summary>
    public void Add<T>(Entity entity)
        where T : new() => Add(entity, Of<T>().TakeSpare(out T? spare) ? spare : new T());

    /// <summary>Takes a component away; nothing happens if the entity has none.</summary>
    public void Remove<T>(Entity entity)
    {
        RefuseInsideLoop();
        storage.Remove<T>(SlotOf(entity));
    }

    /// <summary>
    /// Makes one entity the child of another: it moves and ends with its parent. <see cref="Entity.None"/> as parent
    /// sets it free.
    /// </summary>
    public void Attach(Entity child, Entity parent)
    {
        RefuseInsideLoop();
        SlotOf(child);
        if (parent == Entity.None)
        {
            families.Detach(child);
            return;
        }

        SlotOf(parent);
        families.Attach(child, parent);
    }

    /// <summary>The parent, or <see cref="Entity.None"/>.</summary>
    public Entity ParentOf(Entity entity) => families.ParentOf(entity);

    public Children ChildrenOf(Entity entity) => families.ChildrenOf(entity);

    /// <summary>
    /// A buffer to be played by whoever takes it; for changes that belong to a point of the frame take
    /// <see cref="PlaybackPoint.CreateBuffer"/>.
    /// </summary>
    public CommandBuffer CreateBuffer() => new(playedLogs.TryPop(out CommandLog? log) ? log : new CommandLog(this));

    /// <summary>
    /// Closes the gaps left by the dead; <see cref="Update"/> does it when they are many. Components move, so no
    /// reference to one may be held across it.
    /// </summary>
    public void Squeeze()
    {
        RefuseInsideLoop();
        storage.Squeeze();
    }

    /// <summary>An entity with all its components in words, for the log and the debugger.</summary>
    public string Describe(Entity entity) => Entities.TryGetSlot(entity, out int slot)
        ? $"{entity}: {string.Join(", ", storage.ColumnsOf(slot).Select(column => column.Describe(slot)))}"
        : $"{entity} (gone)";

    public override string ToString() => $"{Count} entities";

    internal void Place(Entity entity) => storage.Place(entity);

    internal void Play(CommandLog log)
    {
        RefuseInsideLoop();
        log.Play();
        playedLogs.Push(log);
    }

    internal void RefuseInsideLoop()
    {
        if (RunningLoops > 0)
        {
            throw EntityException.InsideLoop();
        }
    }

    private int SlotOf(Entity entity) => Entities.TryGetSlot(entity, out int slot) ? slot : throw EntityException.Gone(entity);
}
