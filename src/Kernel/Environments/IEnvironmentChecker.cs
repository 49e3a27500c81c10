namespace Keystave.Environments;

/// <summary>Tells services which kind of run is going on.</summary>
public interface IEnvironmentChecker
{
    bool IsCurrentEnvironment<T>()
        where T : IEnvironment;
}
