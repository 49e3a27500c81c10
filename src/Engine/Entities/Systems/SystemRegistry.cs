using System.Reflection;

namespace Brightloom.Engine.Entities.Systems;

/// <summary>All systems of a world, one of each type.</summary>
public sealed class SystemRegistry
{
    private readonly World world;
    private readonly Dictionary<Type, EntitySystem> systems = [];
    private readonly List<Type> beingCreated = [];

    internal SystemRegistry(World world)
    {
        this.world = world;
        Root = new RootGroup(world);
    }

    /// <summary>The group that runs the whole frame.</summary>
    public SystemGroup Root { get; }

    /// <summary>
    /// How systems are made: by default through the constructor that takes the world. Replace it to give them services.
    /// </summary>
    public Func<Type, World, EntitySystem> Factory { get; set; } = static (type, world) => (EntitySystem)Activator.CreateInstance(
        type, BindingFlags.Instance | BindingFlags.Public | BindingFlags.DoNotWrapExceptions, null, [world], null)!;

    /// <summary>For measurements: is told after each update of a system how long it took.</summary>
    public Action<EntitySystem, TimeSpan>? Measured { get; set; }

    /// <summary>The system of this type, created if it doesn't exist yet. It runs once it is in a group.</summary>
    public T Get<T>()
        where T : EntitySystem => (T)Get(typeof(T));

    public EntitySystem Get(Type type)
    {
        if (systems.TryGetValue(type, out EntitySystem? known))
        {
            return known;
        }

        if (beingCreated.Contains(type))
        {
            throw new InvalidOperationException(
                $"Systems need each other to be created: {string.Join(" needs ", beingCreated.Append(type).Select(part => part.Name))}. "
                + "Let one ask for the other in OnCreate.");
        }

        beingCreated.Add(type);
        try
        {
            EntitySystem system = Factory(type, world);
            systems.Add(type, system);
            system.OnCreate();
            return system;
        }
        finally
        {
            beingCreated.Remove(type);
        }
    }

    /// <summary>All systems that are a T, such as everything the pause stops.</summary>
    public IEnumerable<T> All<T>() => systems.Values.OfType<T>();

    /// <summary>The order of the frame, a line for each system.</summary>
    public override string ToString() => Root.ToString();

    private sealed class RootGroup(World world) : SystemGroup(world);
}
