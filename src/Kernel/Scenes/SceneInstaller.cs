using Keystave.Injection;
using Keystave.Modules;

namespace Keystave.Scenes;

/// <summary>Gives a scene the services that all modules bind for scenes of this name; several scenes may share one.</summary>
public sealed class SceneInstaller(string sceneName) : ContextInstaller
{
    protected internal override void Install(Container container, SceneContexts contexts)
    {
        var services = new ContainerService(container);
        foreach (Type type in Types.AnnotatedWith<InstallAttribute>().WithParent(typeof(SceneContextInstaller)).TypesOnly())
        {
            var installer = (SceneContextInstaller)container.Create(type);
            if (installer.SceneName == sceneName)
            {
                installer.Install(services);
            }
        }

        services.PrepareServices();
    }
}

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
