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
