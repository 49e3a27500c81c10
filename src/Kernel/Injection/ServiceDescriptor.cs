using Keystave.Modules;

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

/// <summary>How long an instance of a service serves.</summary>
public enum ServiceScope
{
    Unset,

    /// <summary>One instance for all, as long as its container lives.</summary>
    Singleton,

    /// <summary>A new instance for everyone who asks.</summary>
    Transient,
}

/// <summary>The description of a service is not finished.</summary>
public sealed class ServiceValidationException(string message) : KeystaveException(message);
