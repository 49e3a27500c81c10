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
