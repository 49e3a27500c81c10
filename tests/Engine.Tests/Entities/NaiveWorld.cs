/*
 * Models entities, components and family ties with plain collections, as the yardstick for the
 * random run test. The list keeps creation order and the dictionary finds whoever is alive, so
 * Create and Destroy must change both together. Other commands go through Find and do nothing when
 * the entity is dead or not yet created. Describe turns one entity into text that the test
 * compares with the text it builds from the real world.
 */
using Brightloom.Engine.Entities;

namespace Brightloom.Engine.Tests.Entities;

/// <summary>What a world should do, written down in the plainest way: one list of entities in creation order.</summary>
internal sealed class NaiveWorld
{
    private readonly List<Thing> things = [];
    private readonly Dictionary<Entity, Thing> alive = [];

    public IEnumerable<Entity> Entities => things.Select(thing => thing.Entity);

    public bool Exists(Entity entity) => alive.ContainsKey(entity);

    public void Create(Entity entity)
    {
        alive[entity] = new Thing(entity);
        things.Add(alive[entity]);
    }

    public void Destroy(Entity entity)
    {
        if (Find(entity) is { } thing)
        {
            // Leaving the parent first keeps a dead child out of the parent's description.
            thing.Parent?.Children.Remove(thing);
            // Works on a copy, because each child removes itself from this list as it is
            // destroyed.
            foreach (Thing child in thing.Children.ToArray())
            {
                Destroy(child.Entity);
            }

            things.Remove(thing);
            alive.Remove(entity);
        }
    }

    /// <summary>
    /// The component's runtime type is its key, so adding a second one of a type replaces the
    /// first.
    /// </summary>
    public void Add(Entity entity, object component) => Find(entity)?.Components[component.GetType()] = component;

    public void Remove(Entity entity, Type type) => Find(entity)?.Components.Remove(type);

    public void Append(Entity entity, int item)
    {
        if (Find(entity) is { } thing)
        {
            thing.Components.TryAdd(typeof(List<int>), new List<int>());
            ((List<int>)thing.Components[typeof(List<int>)]).Add(item);
        }
    }

    public void Attach(Entity child, Entity parent)
    {
        if (Find(child) is { } below && Find(parent) is { } above)
        {
            // Leaves the old parent before joining the new one, so a thing is in one list of
            // children at most; attaching it again to the same parent moves it to the end. Circles
            // aren't checked here, so the caller must not ask for one, or Destroy would go round
            // in it.
            below.Parent?.Children.Remove(below);
            below.Parent = above;
            above.Children.Add(below);
        }
    }

    public string Describe(Entity entity, params Type[] types)
    {
        Thing thing = Find(entity)!;
        // The order of the given types decides the order of the text, and types that the entity
        // lacks are left out.
        IEnumerable<string> components = types.Where(thing.Components.ContainsKey).Select(type => thing.Components[type] is List<int> list
            ? $"[{string.Join(", ", list)}]"
            : thing.Components[type].ToString()!);
        return $"{entity} {string.Join(" ", components)} under {thing.Parent?.Entity ?? Entity.None} over {string.Join(" ", thing.Children.Select(child => child.Entity))}";
    }

    public IEnumerable<Entity> With(Type wanted, Type unwanted) => things
        .Where(thing => thing.Components.ContainsKey(wanted) && !thing.Components.ContainsKey(unwanted))
        .Select(thing => thing.Entity);

    private Thing? Find(Entity entity) => alive.GetValueOrDefault(entity);

    private sealed class Thing(Entity entity)
    {
        public Entity Entity => entity;

        public Dictionary<Type, object> Components { get; } = [];

        public List<Thing> Children { get; } = [];

        public Thing? Parent { get; set; }
    }
}
