namespace Keystave.Modules;

/// <summary>A service that is initialized once at launch, when all services of the application are bound.</summary>
public interface IInitializable
{
    Priority InitializationPriority { get; }

    void Initialize();
}
