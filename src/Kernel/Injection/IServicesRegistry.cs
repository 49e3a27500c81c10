namespace Keystave.Injection;

/// <summary>Where modules describe their services; start with <see cref="ServicesRegistryExtensions"/>.</summary>
public interface IServicesRegistry
{
    void Add(ServiceDescriptor descriptor);
}
