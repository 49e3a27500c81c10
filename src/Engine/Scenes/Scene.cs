namespace Brightloom.Engine.Scenes;

/// <summary>A loaded scene: the object above all of its objects.</summary>
public sealed class Scene : SceneObject
{
    private readonly TaskCompletionSource unloaded = new();

    internal Scene(string name, SceneHost scenes)
        : base(name)
    {
        Scenes = scenes;
    }

    public SceneHost Scenes { get; }

    /// <summary>Done when all of its objects got their farewell.</summary>
    public Task Unloaded => unloaded.Task;

    public override void Destroy()
    {
        Scenes.Forget(this);
        base.Destroy();
    }

    internal override void Leave()
    {
        base.Leave();
        Scenes.RaiseUnloaded(this);
        unloaded.TrySetResult();
    }
}
