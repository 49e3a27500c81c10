namespace Keystave.Injection;

/// <summary>Where modules describe their services; start with <see cref="ServicesRegistryExtensions"/>.</summary>
public interface IServicesRegistry
{
    void Add(ServiceDescriptor descriptor);
}

/// <summary>
/// The first word of a binding: <c>services.Add&lt;IClock&gt;().ImplementedBy&lt;Clock&gt;().AsSingleton();</c>
/// </summary>
public static class ServicesRegistryExtensions
{
    /// <summary>For any number of interfaces, and for open generic ones.</summary>
    public static IFromBinding Add(this IServicesRegistry registry, params Type[] types) =>
        Begin(registry, new ServiceDescriptorBuilder(types));

    public static IFromBinding<T> Add<T>(this IServicesRegistry registry) =>
        Begin(registry, new TypedServiceDescriptorBuilder<T>());

    public static IFromBinding Add<T1, T2>(this IServicesRegistry registry) => registry.Add(typeof(T1), typeof(T2));

    public static IFromBinding Add<T1, T2, T3>(this IServicesRegistry registry) => registry.Add(typeof(T1), typeof(T2), typeof(T3));

    private static TBuilder Begin<TBuilder>(IServicesRegistry registry, TBuilder builder)
        where TBuilder : ServiceDescriptorBuilder
    {
        registry.Add(builder.Descriptor);
        return builder;
    }
}

/// <summary>The second word of a binding: what stands behind the interfaces.</summary>
public interface IFromBinding
{
    IToTypeBinding ImplementedBy<T>();

    IToTypeBinding ImplementedBy(Type type);

    IToInstanceBinding ImplementedByInstance<T>(T toObject)
        where T : notnull;
}

/// <summary>Like <see cref="IFromBinding"/> for a single interface, where the compiler can check the implementation.</summary>
public interface IFromBinding<in TInterface>
{
    IToTypeBinding ImplementedBy<T>()
        where T : TInterface;

    IToTypeBinding ImplementedBy(Type type);

    IToInstanceBinding ImplementedByInstance<T>(T toObject)
        where T : notnull, TInterface;
}

/// <summary>The last word of a binding to a class: how long an instance serves.</summary>
public interface IToTypeBinding
{
    void AsSingleton();

    void AsTransient();
}

/// <summary>The last word of a binding to a ready object; it may be left out.</summary>
public interface IToInstanceBinding
{
    /// <summary>The object has injected members: fill them when everything is bound.</summary>
    IToInstanceBinding QueueInstanceForInjection();
}

/// <summary>Completes a descriptor that is already registered, word by word.</summary>
internal class ServiceDescriptorBuilder(params Type[] interfaceTypes) : IFromBinding, IToTypeBinding, IToInstanceBinding
{
    public ServiceDescriptor Descriptor { get; } = new(interfaceTypes);

    public IToTypeBinding ImplementedBy<T>() => ImplementedBy(typeof(T));

    public IToTypeBinding ImplementedBy(Type type)
    {
        Descriptor.ImplementationType = type;
        return this;
    }

    public IToInstanceBinding ImplementedByInstance<T>(T toObject)
        where T : notnull
    {
        Descriptor.ImplementationObject = toObject;
        return this;
    }

    public void AsSingleton() => Descriptor.Scope = ServiceScope.Singleton;

    public void AsTransient() => Descriptor.Scope = ServiceScope.Transient;

    public IToInstanceBinding QueueInstanceForInjection()
    {
        Descriptor.QueueForInjection = true;
        return this;
    }
}

/// <inheritdoc cref="ServiceDescriptorBuilder"/>
internal sealed class TypedServiceDescriptorBuilder<TInterface>() : ServiceDescriptorBuilder(typeof(TInterface)), IFromBinding<TInterface>
{
    IToTypeBinding IFromBinding<TInterface>.ImplementedBy<T>() => ImplementedBy(typeof(T));

    IToInstanceBinding IFromBinding<TInterface>.ImplementedByInstance<T>(T toObject) => ImplementedByInstance(toObject);
}
