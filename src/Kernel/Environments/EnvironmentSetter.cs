using Brightloom.Engine.Scenes;
using Keystave.Injection;

namespace Keystave.Environments;

/// <summary>In a scene: from its start on, the run is of this kind.</summary>
public abstract class EnvironmentSetter<T> : Component
    where T : IEnvironment, new()
{
    [Inject]
    private IEnvironmentSetter Setter { get; set; } = null!;

    protected override void OnStart() => Setter.SetCurrentEnvironmentTo<T>();
}
