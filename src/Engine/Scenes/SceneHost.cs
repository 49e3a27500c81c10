using Brightloom.Engine.Drawing;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Motion;

namespace Brightloom.Engine.Scenes;

/// <summary>
/// The scenes of the game: registered by name as functions that build their objects, loaded beside each other, unloaded
/// with all they hold.
/// </summary>
public sealed class SceneHost
{
    private readonly Dictionary<string, Action<Scene>> builders = [];
    private readonly List<Scene> loaded = [];

    public SceneHost()
    {
        Life = new ObjectLife();
        Survivors = new Scene("Survivors", this);
        Life.Enter(Survivors, Survivors);
    }

    /// <summary>A scene of this name is about to be built. An error in a listener keeps it from being loaded.</summary>
    public event Action<string>? Building;

    /// <summary>The objects of a scene are built but not yet alive: the moment to make its services. Without them it isn't loaded.</summary>
    public event Action<Scene>? Loading;

    /// <summary>All objects of a scene got their farewell.</summary>
    public event Action<Scene>? Unloaded;

    /// <summary>Gives a component its services; called once for each, before any of its own calls.</summary>
    public Action<Component>? Inject
    {
        set => Life.Inject = value;
    }

    /// <summary>Loaded scenes, oldest first.</summary>
    public IReadOnlyList<Scene> Loaded => loaded;

    /// <summary>The scene that new things belong to when nothing else is said.</summary>
    public Scene? Active { get; private set; }

    /// <summary>Objects below this one survive the unloading of every scene.</summary>
    public Scene Survivors { get; }

    /// <summary>All motions of scene objects.</summary>
    public Tweens Tweens { get; } = new();

    internal ObjectLife Life { get; }

    public void Register(string name, Action<Scene> build) => builders.Add(name, build);

    /// <summary>Loads a scene beside those that are there. Its objects are created when the call returns and start in the next step.</summary>
    public Scene Load(string name)
    {
        if (!builders.TryGetValue(name, out Action<Scene>? build))
        {
            throw new ArgumentException($"There is no scene \"{name}\", only: {string.Join(", ", builders.Keys)}.");
        }

        Building?.Invoke(name);
        var scene = new Scene(name, this);
        build(scene);
        Loading?.Invoke(scene);
        loaded.Add(scene);
        Active ??= scene;
        Life.Enter(scene, scene);
        return scene;
    }

    public Scene? Find(string name) => loaded.Find(scene => scene.Name == name);

    public void SetActive(Scene scene) => Active = loaded.Contains(scene)
        ? scene
        : throw new ArgumentException($"{scene} isn't loaded, so it can't be the active scene.");

    /// <summary>Destroys a scene. It counts as gone at once; the task is done when it is cleared at the end of the step.</summary>
    public Task Unload(Scene scene)
    {
        scene.Destroy();
        return scene.Unloaded;
    }

    /// <summary>The first component or object of a type over all loaded scenes; null if there is none.</summary>
    public T? First<T>(bool includeInactive = false)
        where T : class
    {
        List<T> all = All<T>(includeInactive);
        return all.Count > 0 ? all[0] : null;
    }

    /// <summary>Components and objects of a type over all loaded scenes, in the order of loading, then of the tree.</summary>
    public List<T> All<T>(bool includeInactive = false)
        where T : class
    {
        List<T> found = [];
        foreach (Scene scene in loaded)
        {
            scene.CollectBelow(found, includeInactive);
        }

        Survivors.CollectBelow(found, includeInactive);
        return found;
    }

    /// <summary>Starts and updates.</summary>
    public void Update(FrameClock clock) => Life.Update(clock);

    public void LateUpdate(FrameClock clock) => Life.LateUpdate(clock);

    public void Paint(DrawList list) => Life.Paint(list);

    /// <summary>Says farewell to all that was destroyed in this step.</summary>
    public void ClearDestroyed() => Life.ClearDestroyed();

    internal void Forget(Scene scene)
    {
        if (loaded.Remove(scene) && Active == scene)
        {
            Active = loaded.Count > 0 ? loaded[^1] : null;
        }
    }

    internal void RaiseUnloaded(Scene scene) => Unloaded.Raise(scene);
}
