using Keystave.Injection;

namespace Keystave.Modules;

/// <summary>What start-up asks of the container: take descriptions of services, bind them, create launchers.</summary>
public interface IDependencyInjectionService : IServicesRegistry
{
    IInstanceProvider InstanceProvider { get; }

    /// <summary>Turns everything that was added into bindings.</summary>
    void PrepareServices();
}
