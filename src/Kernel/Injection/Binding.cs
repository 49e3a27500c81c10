namespace Keystave.Injection;

/// <summary>A service as its container keeps it.</summary>
internal sealed class Binding(Container owner, ServiceDescriptor descriptor, Type? implementation)
{
    public Container Owner { get; } = owner;

    public ServiceDescriptor Descriptor { get; } = descriptor;

    public Type? Implementation { get; } = implementation;

    public bool IsSingleton { get; } = descriptor.Scope == ServiceScope.Singleton;

    /// <summary>The one instance of a singleton, or the ready object.</summary>
    public object? Instance { get; set; } = descriptor.ImplementationObject;

    /// <summary>Its constructor, or that of something it needs first, is running.</summary>
    public bool IsUnderConstruction { get; set; }

    /// <summary>A singleton that could not be finished is created anew for the next one who asks.</summary>
    public void Forget()
    {
        if (IsSingleton)
        {
            Instance = null;
        }
    }

    public override string ToString() => (Implementation ?? Instance!.GetType()).Name;
}
