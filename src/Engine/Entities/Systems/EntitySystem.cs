namespace Brightloom.Engine.Entities.Systems;

/// <summary>
/// One rule of the battle, applied once a frame to all entities it concerns. It is created once in a
/// <see cref="World"/>, by <see cref="SystemRegistry.Get{T}"/>, and placed in a <see cref="SystemGroup"/>.
/// </summary>
/// <param name="entities">Whom it concerns; it sleeps while there are none. Without this it runs in every frame.</param>
/// <param name="needed">What it can't do without, such as the hero; it sleeps until there is one.</param>
public abstract class EntitySystem(World world, Query? entities = null, Query? needed = null)
{
    private readonly OnceLog log = new();

    /// <summary>Whether the system runs; its group asks before each update.</summary>
    public bool Enabled { get; set; } = true;

    public World World { get; } = world;

    /// <summary>The group that runs this system.</summary>
    public SystemGroup? Group { get; internal set; }

    protected Query Entities => entities ?? throw new InvalidOperationException($"{this} names nobody whom it concerns. Give a query to its base class.");

    /// <summary>Length of this frame in seconds of game time.</summary>
    protected float Delta => World.Delta;

    public override string ToString() => GetType().Name;

    /// <summary>Runs the system if it is enabled and those it concerns and needs exist. An error ends this update, not the frame.</summary>
    internal void Update()
    {
        if (!Enabled || entities is { IsEmpty: true } || needed is { IsEmpty: true })
        {
            return;
        }

        try
        {
            OnUpdate();
        }
        catch (Exception exception)
        {
            log.Exception(exception, $"{this} failed, the other systems go on");
        }
    }

    /// <summary>Called once, when the system has its services but before it first runs.</summary>
    protected internal virtual void OnCreate()
    {
    }

    protected abstract void OnUpdate();
}
