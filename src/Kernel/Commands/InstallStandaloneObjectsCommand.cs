using Keystave.Injection;

namespace Keystave.Commands;

/// <summary>
/// Creates every class marked with <see cref="StandaloneAttribute"/>. Only this command refers to them: keep it as long as
/// they are to live.
/// </summary>
public sealed class InstallStandaloneObjectsCommand : ExecutableCommand
{
    private readonly List<object> standaloneComponents = [];

    public IReadOnlyList<object> StandaloneComponents => standaloneComponents;

    [Inject]
    private IAttributedInstancesFactory<StandaloneAttribute, object> Factory { get; set; } = null!;

    protected override void ExecuteInternal() => standaloneComponents.AddRange(Factory.GetInstances());
}
