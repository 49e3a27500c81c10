namespace Keystave.Injection;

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
