namespace Brightloom.Engine.Scenes;

/// <summary>
/// A thing in a scene: a name, children and components. Build a tree of them in code; it comes to life when it is added
/// below an object of a loaded scene.
/// </summary>
public class SceneObject(string name = "")
{
    private readonly List<SceneObject> children = [];
    private readonly List<Component> components = [];
    private bool active = true;
    private CancellationTokenSource? lifetime;

    public string Name { get; } = name;

    public SceneObject? Parent { get; private set; }

    public IReadOnlyList<SceneObject> Children => children;

    public IReadOnlyList<Component> Components => components;

    /// <summary>The loaded scene it lives in; null while it is only built.</summary>
    public Scene? Scene { get; internal set; }

    /// <summary>False at once after <see cref="Destroy"/>, although it leaves the scene at the end of the step.</summary>
    public bool Exists { get; private set; } = true;

    /// <summary>Ends when it is destroyed, and ends the waits that were begun with it.</summary>
    public CancellationToken Lifetime
    {
        get
        {
            if (lifetime is null)
            {
                lifetime = new CancellationTokenSource();
                if (!Exists)
                {
                    lifetime.Cancel();
                }
            }

            return lifetime.Token;
        }
    }

    /// <summary>Its own switch; see <see cref="IsActive"/> for whether all above it are on as well.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value)
            {
                return;
            }

            active = value;
            if (Exists && Scene is not null && (Parent is null || Parent.IsActive))
            {
                Scene.Scenes.Life.SetActive(this, value);
            }

            OnTreeChanged();
        }
    }

    public bool IsActive => active && Exists && (Parent is null ? Scene is not null : Parent.IsActive);

    /// <summary>Its place among its brothers; later ones are drawn above earlier ones.</summary>
    public int Index
    {
        get => Parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (Parent is null)
            {
                throw new InvalidOperationException($"{this} has no parent to be sorted under.");
            }

            Parent.children.Remove(this);
            Parent.children.Insert(Math.Clamp(value, 0, Parent.children.Count), this);
            Parent.OnTreeChanged();
        }
    }

    /// <summary>Adds a component and gives it back.</summary>
    public T Add<T>(T component)
        where T : Component
    {
        if (component.State != LifeState.Built)
        {
            throw new InvalidOperationException($"{component.GetType().Name} already belongs to {component.Object}: build another for {this}.");
        }

        component.Object = this;
        components.Add(component);
        Scene?.Scenes.Life.Wake(component);
        return component;
    }

    /// <summary>Puts an object below this one, at the end, and gives it back; an object that has a parent moves.</summary>
    public T Attach<T>(T child)
        where T : SceneObject
    {
        if (!child.Exists || !Exists)
        {
            throw new InvalidOperationException($"{child} can't be put below {this}: one of them is destroyed.");
        }

        if (child.Scene is not null && Scene is null)
        {
            throw new InvalidOperationException($"{child} lives in a scene and {this} doesn't yet: attach {this} first, or switch {child} off instead.");
        }

        if (child.Contains(this))
        {
            throw new InvalidOperationException($"{child} can't be put below {this}: it stands above it.");
        }

        SceneObject? before = child.Parent;
        before?.children.Remove(child);
        child.Parent = this;
        children.Add(child);
        if (Scene is not null)
        {
            Scene.Scenes.Life.Enter(child, Scene);
        }

        before?.OnTreeChanged();
        OnTreeChanged();
        return child;
    }

    /// <summary>Whether the other is this object or stands below it.</summary>
    public bool Contains(SceneObject? other)
    {
        while (other is not null && other != this)
        {
            other = other.Parent;
        }

        return other is not null;
    }

    /// <summary>The first component of a type on this object.</summary>
    public T? Get<T>()
        where T : class
    {
        foreach (Component component in components)
        {
            if (component is T wanted)
            {
                return wanted;
            }
        }

        return null;
    }

    /// <summary>The nearest component or object of a type, from here upwards.</summary>
    public T? FindAbove<T>()
        where T : class
    {
        for (SceneObject? at = this; at is not null; at = at.Parent)
        {
            if ((at as T ?? at.Get<T>()) is { } found)
            {
                return found;
            }
        }

        return null;
    }

    /// <summary>Components and objects of a type from here downwards, depth first in the order of the tree.</summary>
    public List<T> FindBelow<T>(bool includeInactive = false)
        where T : class
    {
        List<T> found = [];
        CollectBelow(found, includeInactive);
        return found;
    }

    /// <summary>The object at a path of names, "Body/Title"; null if there is none.</summary>
    public SceneObject? Find(string path)
    {
        SceneObject? at = this;
        foreach (string step in path.Split('/'))
        {
            at = at.children.Find(child => child.Exists && child.Name == step);
            if (at is null)
            {
                return null;
            }
        }

        return at;
    }

    /// <summary>
    /// Ends it and all below it. It counts as gone at once; the farewells are called and the tree is cleared at the end
    /// of the step, so destroying an object in its own handler is safe.
    /// </summary>
    public virtual void Destroy()
    {
        if (!Exists)
        {
            return;
        }

        MarkDestroyed();
        if (Scene is not null)
        {
            Scene.Scenes.Life.Bury(this);
        }
        else
        {
            Leave();
        }

        EndLifetimes();
    }

    public override string ToString() => Parent is null ? $"{GetType().Name} \"{Name}\"" : $"{GetType().Name} \"{Name}\" in \"{Parent.Name}\"";

    internal void CollectBelow<T>(List<T> found, bool includeInactive)
        where T : class
    {
        if (!Exists || (!active && !includeInactive))
        {
            return;
        }

        if (this is T self)
        {
            found.Add(self);
        }

        foreach (Component component in components)
        {
            if (component is T wanted)
            {
                found.Add(wanted);
            }
        }

        foreach (SceneObject child in children)
        {
            child.CollectBelow(found, includeInactive);
        }
    }

    /// <summary>Takes a destroyed object out of the tree.</summary>
    internal virtual void Leave()
    {
        SceneObject? parent = Parent;
        Parent = null;
        Scene = null;
        if (parent is not null && parent.children.Remove(this))
        {
            parent.OnTreeChanged();
        }
    }

    /// <summary>Children came, went, moved or were switched on or off.</summary>
    protected virtual void OnTreeChanged()
    {
    }

    private void MarkDestroyed()
    {
        Exists = false;
        foreach (SceneObject child in children)
        {
            child.MarkDestroyed();
        }
    }

    // After all of them are marked: code that goes on when its wait is cut short sees none of them alive.
    private void EndLifetimes()
    {
        lifetime?.Cancel();
        for (int i = 0; i < children.Count; i++)
        {
            children[i].EndLifetimes();
        }
    }
}
