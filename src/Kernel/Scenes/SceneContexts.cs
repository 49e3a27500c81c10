using Brightloom.Engine.Scenes;
using Keystave.Injection;

namespace Keystave.Scenes;

/// <summary>On the root of a scene: the scene has services of its own, made before its objects come to life.</summary>
public abstract class ContextInstaller : Component
{
    /// <summary>Binds the services.</summary>
    protected internal abstract void Install(Container container, SceneContexts contexts);

    /// <summary>Everything is bound; singletons that nobody needed so far are created right after this.</summary>
    protected internal virtual void OnInstalled()
    {
    }

    /// <summary>The scene is gone; its services end right after this.</summary>
    protected internal virtual void OnUninstalling()
    {
    }
}

/// <summary>
/// Gives every loaded scene with a <see cref="ContextInstaller"/> its container, below the application's, and every
/// component its services from the newest one before it is created.
/// </summary>
public sealed class SceneContexts : IDisposable
{
    private readonly List<(Scene Scene, ContextInstaller Installer, Container Container)> live = [];

    public SceneContexts(SceneHost scenes)
    {
        scenes.Loading += Open;
        scenes.Unloaded += Close;
        scenes.Inject = component => Newest?.Inject(component);
    }

    /// <summary>The container of the scene that was loaded last among those that have one.</summary>
    public Container? Newest => live.Count > 0 ? live[^1].Container : null;

    /// <summary>The end of the game: all services end, those of the newest scene first.</summary>
    public void Dispose()
    {
        while (live.Count > 0)
        {
            Close(live[^1].Scene);
        }
    }

    private void Open(Scene scene)
    {
        if (scene.Get<ContextInstaller>() is not { } installer)
        {
            return;
        }

        Container? application = live.Find(context => context.Installer is AppContextInstaller).Container;
        var container = new Container(scene.Name, application);
        live.Add((scene, installer, container));
        try
        {
            installer.Install(container, this);
            installer.OnInstalled();
            container.CreateSingletons();
        }
        catch
        {
            Close(scene);
            throw;
        }
    }

    private void Close(Scene scene)
    {
        int index = live.FindIndex(context => context.Scene == scene);
        if (index >= 0)
        {
            (_, ContextInstaller installer, Container container) = live[index];
            live.RemoveAt(index);
            installer.OnUninstalling();
            container.Dispose();
        }
    }
}
