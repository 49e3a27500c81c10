using Keystave.Modules;

namespace Keystave.Injection;

/// <summary>Collects the services that installers describe and binds them in one go when all have spoken.</summary>
public sealed class ContainerService(Container container) : IDependencyInjectionService
{
    private readonly List<ServiceDescriptor> descriptors = [];

    /// <summary>Creates with this container's services, whatever scenes there are.</summary>
    public IInstanceProvider InstanceProvider => new ContainerWrapper(container);

    public void Add(ServiceDescriptor descriptor) => descriptors.Add(descriptor);

    public void PrepareServices()
    {
        try
        {
            descriptors.ForEach(container.Bind);
        }
        catch (Exception exception)
        {
            throw new KeystaveException($"Exception occured during {container.Name} DI setup: {exception.Message}", exception);
        }
    }
}
