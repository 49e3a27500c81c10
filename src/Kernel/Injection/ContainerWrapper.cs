using Brightloom.Engine.Scenes;
using Keystave.Modules;
using Keystave.Scenes;

namespace Keystave.Injection;

/// <summary>Fills objects that the container did not create itself.</summary>
public interface IInjector
{
    /// <summary>Fills the injected members of an object; of a scene object, those of all components on it and below it.</summary>
    void InjectTo(object o);
}

/// <summary>Creates a new object at every call, with its constructor's services and its injected members.</summary>
public interface IInstanceProvider
{
    T GetInstance<T>();

    T GetInstance<T>(Type type);

    object GetInstance(Type type);
}

/// <summary>Gives bound services on request. Prefer an injected member, which says openly what a class needs.</summary>
public interface IResolver
{
    T Resolve<T>();

    object Resolve(Type type);
}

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

/// <summary>Binds what gives services access to the container and to the frame.</summary>
[Install]
public sealed class ContainerInstaller : ModuleInstaller<TickLauncher>
{
    public override Priority Priority => Priority.High;

    public override void Install(IServicesRegistry services)
    {
        services.Add<ITickProvider, TickableProxy>().ImplementedBy<TickableProxy>().AsSingleton();
        services.Add<IInjector, IInstanceProvider, IResolver>().ImplementedBy<ContainerWrapper>().AsTransient();
    }
}
