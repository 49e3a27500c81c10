namespace Keystave.Injection;

/// <summary>
/// One service as a module describes it: the types it is asked for by, and what stands behind them. One binding serves
/// all its interfaces, so a singleton is the same object under each of them.
/// </summary>
public sealed class ServiceDescriptor(Type[] interfaceTypes)
{
    public Type[] InterfaceTypes { get; } = interfaceTypes;

    public ServiceScope Scope { get; set; }

    public Type? ImplementationType { get; set; }

    /// <summary>A ready object to hand out; it wins over <see cref="ImplementationType"/>.</summary>
    public object? ImplementationObject { get; set; }

    /// <summary>Whether the container fills the injected members of <see cref="ImplementationObject"/>.</summary>
    public bool QueueForInjection { get; set; }

    public void Validate()
    {
        if (ImplementationObject is null && ImplementationType is null)
        {
            throw new ServiceValidationException($"You forget to provide implementation type or object for {this}");
        }

        if (ImplementationType is not null && Scope == ServiceScope.Unset)
        {
            throw new ServiceValidationException($"Scope was not set for type binding {this}");
        }
    }

    public override string ToString() => $"[{string.Join(",", InterfaceTypes.Select(type => type.Name))}]";
}
