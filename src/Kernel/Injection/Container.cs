using System.Runtime.CompilerServices;
using Keystave.Modules;

namespace Keystave.Injection;

/// <summary>
/// Holds the services of the application or of one scene and creates them. It constructs a service, publishes it, and
/// only then fills its members from a queue, so services may know each other in chains and circles of any length. What
/// it doesn't have it asks of its parent; lists join the parent's services with its own.
/// </summary>
public sealed class Container : IDisposable
{
    private readonly Container? parent;
    private readonly FillQueue queue;
    private readonly Dictionary<Type, List<Binding>> services = [];
    private readonly List<Binding> inOrder = [];
    private readonly List<IDisposable> disposables = [];

    public Container(string name, Container? parent = null)
    {
        Name = name;
        this.parent = parent;
        queue = parent?.queue ?? new FillQueue();
        Bind(new ServiceDescriptor([typeof(Container)]) { ImplementationObject = this });
    }

    public string Name { get; }

    public bool IsDisposed { get; private set; }

    public void Bind(ServiceDescriptor descriptor)
    {
        descriptor.Validate();
        var binding = new Binding(this, descriptor, descriptor.ImplementationObject is null ? descriptor.ImplementationType : null);
        foreach (Type service in descriptor.InterfaceTypes)
        {
            Type implementation = binding.Instance?.GetType() ?? binding.Implementation!;
            if (!service.IsGenericTypeDefinition && !implementation.IsAssignableTo(service))
            {
                throw new ServiceValidationException($"{implementation.Name} can't be bound to {service.Name}: it doesn't implement it.");
            }

            Bind(service, binding);
        }

        inOrder.Add(binding);
        if (descriptor.QueueForInjection)
        {
            queue.Add(this, binding.Instance!, null);
        }
    }

    /// <summary>
    /// Creates all singletons that nobody needed so far: constructors and injected methods may have effects that the game
    /// counts on.
    /// </summary>
    public void CreateSingletons()
    {
        queue.Run();
        foreach (Binding binding in inOrder)
        {
            if (binding.IsSingleton && !Array.Exists(binding.Descriptor.InterfaceTypes, static type => type.IsGenericTypeDefinition))
            {
                Get(binding);
                queue.Run();
            }
        }
    }

    /// <summary>The instance bound to a type.</summary>
    public object Resolve(Type service)
    {
        object instance = Get(new Need(service));
        queue.Run();
        return instance;
    }

    /// <inheritdoc cref="Resolve(Type)"/>
    public T Resolve<T>() => (T)Resolve(typeof(T));

    /// <summary>A new instance of a class that needn't be bound.</summary>
    public object Create(Type type)
    {
        object instance = Construct(type, null);
        queue.Run();
        return instance;
    }

    /// <inheritdoc cref="Create(Type)"/>
    public T Create<T>() => (T)Create(typeof(T));

    /// <summary>Fills the members of an object that was created elsewhere.</summary>
    public void Inject(object target)
    {
        queue.Add(this, target, null);
        queue.Run();
    }

    /// <summary>Ends the services that it created, the youngest first.</summary>
    public void Dispose()
    {
        if (IsDisposed)
        {
            return;
        }

        IsDisposed = true;
        for (int i = disposables.Count - 1; i >= 0; i--)
        {
            try
            {
                disposables[i].Dispose();
            }
            catch (Exception exception)
            {
                Log.Exception(exception, $"The end of {disposables[i].GetType().Name} in {Name}");
            }
        }
    }

    public override string ToString() => $"{Name} ({inOrder.Count} services)";

    internal object[] GetAll(Need[] needs) => needs.Length == 0 ? [] : Array.ConvertAll(needs, Get);

    internal object Get(Need need)
    {
        for (Container? at = this; at is not null; at = at.parent)
        {
            if (at.Find(need.Service) is { } found)
            {
                return found.Count == 1 ? Get(found[0]) : throw new MissingServiceException(
                    $"{need} asks for one {need.Service.Name}, but {at.Name} has {found.Count}: {string.Join(", ", found)}. Ask for a list of them.");
            }
        }

        return need.Element is { } element ? GetList(need.Service, element) : throw Missing(need);
    }

    /// <summary>Whether a service can't be had before a constructor has ended that is running right now.</summary>
    internal bool IsBlocked(Need need) => IsBlocked(need, []);

    private static object Get(Binding binding)
    {
        if (binding.Instance is { } ready)
        {
            return ready;
        }

        Container owner = binding.Owner;
        object instance = owner.Construct(binding.Implementation!, binding);
        if (binding.IsSingleton && instance is IDisposable disposable)
        {
            owner.disposables.Add(disposable);
        }

        return instance;
    }

    private object Construct(Type type, Binding? binding)
    {
        // Without this an endless chain of new instances would end the game without a word.
        RuntimeHelpers.EnsureSufficientExecutionStack();
        InjectionPlan plan = InjectionPlan.For(type);
        queue.Enter(binding);
        try
        {
            object instance = plan.Construct(GetAll(plan.ConstructorNeeds));
            if (binding is { IsSingleton: true })
            {
                binding.Instance = instance;
            }

            queue.Add(this, instance, binding);
            return instance;
        }
        finally
        {
            queue.Leave(binding);
        }
    }

    private object GetList(Type listType, Type element)
    {
        List<Binding> all = [];
        Collect(element, all);
        var items = Array.CreateInstance(element, all.Count);
        for (int i = 0; i < all.Count; i++)
        {
            items.SetValue(Get(all[i]), i);
        }

        return listType.IsAssignableFrom(items.GetType()) ? items : Activator.CreateInstance(listType, items)!;
    }

    private void Collect(Type service, List<Binding> all)
    {
        parent?.Collect(service, all);
        all.AddRange(Find(service) ?? []);
    }

    private List<Binding>? Find(Type service)
    {
        if (services.TryGetValue(service, out List<Binding>? found))
        {
            return found;
        }

        if (!service.IsGenericType || !services.TryGetValue(service.GetGenericTypeDefinition(), out List<Binding>? open))
        {
            return null;
        }

        foreach (Binding binding in open)
        {
            var closed = new Binding(this, binding.Descriptor, binding.Implementation!.MakeGenericType(service.GenericTypeArguments));
            foreach (Type type in binding.Descriptor.InterfaceTypes)
            {
                Bind(type.MakeGenericType(service.GenericTypeArguments), closed);
            }
        }

        return services[service];
    }

    private void Bind(Type service, Binding binding)
    {
        if (!services.TryGetValue(service, out List<Binding>? bound))
        {
            services.Add(service, bound = new List<Binding>(1));
        }

        bound.Add(binding);
    }

    private bool IsBlocked(Need need, HashSet<Binding> seen)
    {
        List<Binding> all = [];
        Collect(need.Service, all);
        if (all.Count == 0 && need.Element is { } element)
        {
            Collect(element, all);
        }

        return all.Exists(binding => binding.IsUnderConstruction
            || (binding.Instance is null && seen.Add(binding)
                && Array.Exists(InjectionPlan.For(binding.Implementation!).ConstructorNeeds, next => binding.Owner.IsBlocked(next, seen))));
    }

    private MissingServiceException Missing(Need need)
    {
        var similar = new List<string>();
        for (Container? at = this; at is not null; at = at.parent)
        {
            similar.AddRange(at.inOrder
                .Where(binding => (binding.Implementation ?? binding.Instance!.GetType()).IsAssignableTo(need.Service))
                .Select(binding => $"{binding} as {binding.Descriptor}"));
        }

        string instead = similar.Count == 0 ? "Nothing that fits is bound" : "Bound instead: " + string.Join(", ", similar);
        string where = parent is null ? Name : $"{Name} or {parent.Name}";
        return new MissingServiceException($"{need} asks for {need.Service.Name}, which no module bound in {where}. {instead}.");
    }
}

/// <summary>Somebody asks for a service that no module bound, or that several did.</summary>
public sealed class MissingServiceException(string message) : KeystaveException(message);
