using System.Reflection;
using System.Runtime.CompilerServices;

namespace Brightloom.Engine.Entities;

/// <summary>
/// The pattern of an entity with its children, copied by <see cref="World.Create(Template)"/>. It lives outside the
/// world, so no query meets it.
/// </summary>
public sealed class Template
{
    /// <summary>Marks an entity that stands for a part of a template; no living one ever has it.</summary>
    internal const int PartGeneration = -1;

    private readonly Template? parent;
    private readonly Template root;
    private readonly List<Component> components = [];

    // Only on the root: all parts of the tree, each after its parent, and room for their latest copies.
    private readonly List<Template> parts = [];
    private Entity[] copies = [];

    /// <param name="name">Says in the log what this is.</param>
    public Template(string name)
        : this(name, null)
    {
    }

    private Template(string name, Template? parent)
    {
        Name = name;
        this.parent = parent;
        root = parent?.root ?? this;
        Entity = new Entity(root.parts.Count, PartGeneration);
        root.parts.Add(this);
    }

    public string Name { get; }

    /// <summary>
    /// Stands for this part inside the components of the same tree; each copy gets the entity that was made of it.
    /// </summary>
    public Entity Entity { get; }

    /// <summary>Adds a child, to be given components of its own.</summary>
    public Template Child(string name) => new(name, this);

    /// <summary>Gives every copy this component.</summary>
    public Template With<T>(T component)
        where T : struct => Add(new Value<T>(component));

    /// <summary>Gives every copy this tag, or another component as it is when new.</summary>
    public Template With<T>()
        where T : struct => With(default(T));

    /// <summary>Gives every copy a list that begins with these items.</summary>
    public Template WithItems<T>(params T[] items)
        where T : struct => Add(new ItemList<T>(items));

    /// <summary>The value that copies begin with, if they have such a component.</summary>
    public bool TryGet<T>(out T component)
        where T : struct
    {
        foreach (Component part in components)
        {
            if (part is Value<T> found)
            {
                component = found.Component;
                return true;
            }
        }

        component = default;
        return false;
    }

    public override string ToString() => $"template {Name}";

    internal void Build(World world, Entity first)
    {
        if (parent != null)
        {
            throw new EntityException($"{Name} is a part of {root}. Copy the whole template.");
        }

        Array.Resize(ref copies, parts.Count);
        for (int i = 0; i < copies.Length; i++)
        {
            copies[i] = i == 0 ? first : world.Entities.Reserve();
            world.Place(copies[i]);
        }

        for (int i = 0; i < copies.Length; i++)
        {
            Template part = parts[i];
            if (part.parent != null)
            {
                world.Attach(copies[i], copies[part.parent.Entity.Id]);
            }

            foreach (Component component in part.components)
            {
                component.AddTo(world, copies[i], new TemplateCopies(copies));
            }
        }
    }

    private Template Add<T>(T component)
        where T : Component
    {
        if (components.Exists(known => known.Type == component.Type))
        {
            throw new EntityException($"{this} already has {component.Type.Name}. Give each component once.");
        }

        components.Add(component);
        return this;
    }

    private abstract class Component
    {
        internal abstract Type Type { get; }

        internal abstract void AddTo(World world, Entity entity, TemplateCopies copies);
    }

    private sealed class Value<T> : Component
        where T : struct
    {
        // Remapping goes through an interface, which needs the value in a box; one is kept, so copies allocate nothing.
        private readonly IHoldsEntities? box;

        internal Value(T component)
        {
            Component = component;
            box = component as IHoldsEntities;
            FieldInfo[] fields = typeof(T).GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic);
            if (box == null && Array.Exists(fields, field => field.FieldType == typeof(Entity)))
            {
                throw new EntityException(
                    $"{typeof(T).Name} holds an entity. To stand in a template it must implement {nameof(IHoldsEntities)}, "
                    + "so that each copy refers to its own parts.");
            }
        }

        internal T Component { get; }

        internal override Type Type => typeof(T);

        internal override void AddTo(World world, Entity entity, TemplateCopies copies) => world.Add(entity, CopyFor(copies));

        internal T CopyFor(TemplateCopies copies)
        {
            if (box == null)
            {
                return Component;
            }

            ref T copy = ref Unsafe.Unbox<T>(box);
            copy = Component;
            box.Remap(copies);
            return copy;
        }
    }

    private sealed class ItemList<T>(T[] items) : Component
        where T : struct
    {
        private readonly Value<T>[] items = Array.ConvertAll(items, item => new Value<T>(item));

        internal override Type Type => typeof(Items<T>);

        internal override void AddTo(World world, Entity entity, TemplateCopies copies)
        {
            world.Add<Items<T>>(entity);
            Items<T> list = world.Of<Items<T>>()[entity];
            foreach (Value<T> item in items)
            {
                list.Add(item.CopyFor(copies));
            }
        }
    }
}
