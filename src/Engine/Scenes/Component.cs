namespace Brightloom.Engine.Scenes;

/// <summary>
/// What a scene object can do. The calls come in one fixed order: <see cref="OnCreated"/> once, <see cref="OnEnabled"/>
/// each time it becomes active, <see cref="OnStart"/> once before its first update, updates
/// (<see cref="IUpdated"/>, <see cref="ILateUpdated"/>), <see cref="OnDisabled"/>, <see cref="OnDestroyed"/>.
/// An inactive object gets none of them until it is activated.
/// </summary>
public abstract class Component
{
    private SceneObject? owner;

    public SceneObject Object
    {
        get => owner ?? throw new InvalidOperationException($"{GetType().Name} isn't on an object yet: add it with SceneObject.Add first.");
        internal set => owner = value;
    }

    public LifeState State { get; internal set; }

    /// <summary>False at once after the object was destroyed, although the farewell comes at the end of the step.</summary>
    public bool Exists => owner is { Exists: true };

    /// <summary>On an active object of a loaded scene.</summary>
    public bool IsActive { get; internal set; }

    /// <summary>For one that a container created, which got its services there.</summary>
    protected internal virtual bool HasServices => false;

    internal bool IsAwaitingStart { get; set; }

    /// <summary>Stands in the lists of what is updated and painted.</summary>
    internal bool IsListed { get; set; }

    protected internal virtual void OnCreated()
    {
    }

    protected internal virtual void OnEnabled()
    {
    }

    protected internal virtual void OnStart()
    {
    }

    protected internal virtual void OnDisabled()
    {
    }

    protected internal virtual void OnDestroyed()
    {
    }
}
