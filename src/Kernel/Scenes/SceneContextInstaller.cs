using Keystave.Injection;

namespace Keystave.Scenes;

/// <summary>
/// Binds services that live as long as a scene. Mark the class with <see cref="Modules.InstallAttribute"/>; it is created
/// with the application's services.
/// </summary>
public abstract class SceneContextInstaller
{
    /// <summary>The scenes it works for: those whose <see cref="SceneInstaller"/> has this name.</summary>
    public abstract string SceneName { get; }

    public abstract void Install(IServicesRegistry services);
}
