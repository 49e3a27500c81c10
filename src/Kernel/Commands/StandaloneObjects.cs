using Keystave.Injection;
using Keystave.Modules;

namespace Keystave.Commands;

/// <summary>On a class that no service depends on but that must exist for the whole run, such as one that only listens.</summary>
public sealed class StandaloneAttribute : KeystaveAttribute;

/// <summary>Creates every class marked with <see cref="StandaloneAttribute"/>.</summary>
public sealed class InstallStandaloneObjectsCommand : ExecutableCommand
{
    [Inject]
    private IAttributedInstancesFactory<StandaloneAttribute, object> Factory { get; set; } = null!;

    [Inject]
    private StandaloneObjects Objects { get; set; } = null!;

    protected override void ExecuteInternal() => Objects.AddRange(Factory.GetInstances());
}

/// <summary>Keeps them for the whole run: nothing else need refer to them.</summary>
internal sealed class StandaloneObjects : List<object>;
