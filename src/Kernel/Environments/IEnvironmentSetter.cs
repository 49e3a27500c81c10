namespace Keystave.Environments;

/// <summary>Says which kind of run is going on; scenes do it with an <see cref="EnvironmentSetter{T}"/>.</summary>
public interface IEnvironmentSetter
{
    void SetCurrentEnvironmentTo<T>()
        where T : IEnvironment, new();
}
