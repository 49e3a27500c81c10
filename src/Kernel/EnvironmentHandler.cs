using Brightloom.Engine.Scenes;
using Keystave.Injection;

namespace Keystave;

/// <summary>A kind of run, such as the full game or a stage started alone.</summary>
public interface IEnvironment;

/// <summary>The kind of run until a scene says otherwise.</summary>
public class DefaultEnvironment : IEnvironment;

/// <summary>Tells services which kind of run is going on.</summary>
public interface IEnvironmentChecker
{
    bool IsCurrentEnvironment<T>()
        where T : IEnvironment;
}

/// <summary>Says which kind of run is going on; scenes do it with an <see cref="EnvironmentSetter{T}"/>.</summary>
public interface IEnvironmentSetter
{
    void SetCurrentEnvironmentTo<T>()
        where T : IEnvironment, new();
}

/// <summary>Keeps the kind of run; the last one who sets it wins.</summary>
internal sealed class EnvironmentHandler : IEnvironmentChecker, IEnvironmentSetter
{
    private IEnvironment environment = new DefaultEnvironment();

    public bool IsCurrentEnvironment<T>()
        where T : IEnvironment => environment is T;

    public void SetCurrentEnvironmentTo<T>()
        where T : IEnvironment, new() => environment = new T();
}

/// <summary>In a scene: from its start on, the run is of this kind.</summary>
public abstract class EnvironmentSetter<T> : Component
    where T : IEnvironment, new()
{
    [Inject]
    private IEnvironmentSetter Setter { get; set; } = null!;

    protected override void OnStart() => Setter.SetCurrentEnvironmentTo<T>();
}
