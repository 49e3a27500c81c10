namespace Keystave.Environments;

/// <summary>Keeps the kind of run; the last one who sets it wins.</summary>
internal sealed class EnvironmentHandler : IEnvironmentChecker, IEnvironmentSetter
{
    private IEnvironment environment = new DefaultEnvironment();

    public bool IsCurrentEnvironment<T>()
        where T : IEnvironment => environment is T;

    public void SetCurrentEnvironmentTo<T>()
        where T : IEnvironment, new() => environment = new T();
}
