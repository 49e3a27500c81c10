namespace Brightloom.Engine.Entities.Systems;

/// <summary>
/// One rule of the battle, applied once a frame to all entities it concerns. It is created once in a
/// <see cref="World"/>, by <see cref="SystemRegistry.Get{T}"/>, and placed in a <see cref="SystemGroup"/>.
/// </summary>
public abstract class EntitySystem(World world)
{
    private readonly List<Query> required = [];
    private string? lastError;

    /// <summary>Whether the system runs; its group asks before each update.</summary>
    public bool Enabled { get; set; } = true;

    public World World { get; } = world;

    /// <summary>The group that runs this system.</summary>
    public SystemGroup? Group { get; internal set; }

    /// <summary>Length of this frame in seconds of game time.</summary>
    protected float Delta => World.Delta;

    public override string ToString() => GetType().Name;

    /// <summary>Runs the system if it is enabled and what it requires exists. An error ends this update, not the frame.</summary>
    internal void Update()
    {
        if (!Enabled || !HasRequired())
        {
            return;
        }

        try
        {
            OnUpdate();
        }
        catch (Exception exception)
        {
            // What fails once mostly fails in every frame: say it once.
            if (exception.Message != lastError)
            {
                Log.Exception(exception, $"{this} failed, the other systems go on");
                lastError = exception.Message;
            }
        }
    }

    /// <summary>Called once, when the system has its services but before it first runs.</summary>
    protected internal virtual void OnCreate()
    {
    }

    protected abstract void OnUpdate();

    /// <summary>Skips every update, though the system stays enabled, while no entity has this component.</summary>
    protected void Require<T>() => Require(World.With<T>());

    /// <summary>Skips every update, though the system stays enabled, while the query is empty.</summary>
    protected void Require(Query query) => required.Add(query);

    private bool HasRequired()
    {
        foreach (Query query in required)
        {
            if (query.IsEmpty)
            {
                return false;
            }
        }

        return true;
    }
}
