using Brightloom.Engine.Scenes;
using Keystave.Scenes;

namespace Keystave.Injection;

/// <summary>
/// The container as services see it. Whoever is given one works with the newest scene that was there at that moment, and
/// when that scene has ended, with the newest one then.
/// </summary>
internal sealed class ContainerWrapper : IInjector, IInstanceProvider, IResolver
{
    private readonly SceneContexts? contexts;
    private Container container;

    /// <summary>Stays with one container.</summary>
    public ContainerWrapper(Container container) => this.container = container;

    [Inject]
    public ContainerWrapper(Container container, SceneContexts contexts)
    {
        this.container = contexts.Newest ?? container;
        this.contexts = contexts;
    }

    private Container Container => container.IsDisposed && contexts?.Newest is { } newest ? container = newest : container;

    public void InjectTo(object o)
    {
        if (o is SceneObject sceneObject)
        {
            foreach (Component component in sceneObject.FindBelow<Component>(includeInactive: true))
            {
                Container.Inject(component);
            }
        }
        else
        {
            Container.Inject(o);
        }
    }

    public T GetInstance<T>() => Container.Create<T>();

    public T GetInstance<T>(Type type) => (T)Container.Create(type);

    public object GetInstance(Type type) => Container.Create(type);

    public T Resolve<T>() => Container.Resolve<T>();

    public object Resolve(Type type) => Container.Resolve(type);
}
