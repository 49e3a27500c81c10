/*
 * Reads the local texts, fills the LocalOnly configurations from them and registers each, so that
 * whoever walks the registry later finds them.
 */
using Keystave.Commands;
using Keystave.Configuration.Fetch;
using Keystave.Injection;

namespace Keystave.Configuration.Commands;

/// <summary>Fills the configurations that never come from the remote service.</summary>
public sealed class ApplyLocalOnlyConfigsCommand : ExecutableCommand
{
    [Inject]
    private LocalResourcesFetcher Local { get; set; } = null!;

    [Inject]
    private ConfigsFactory Factory { get; set; } = null!;

    [Inject]
    private IConfigsRegistry Registry { get; set; } = null!;

    [Inject]
    private IReadOnlyList<ConfigMeta> Metas { get; set; } = null!;

    protected override void ExecuteInternal()
    {
        Local.StartFetching();
        // PrepareConfigs returns only once all are read, so a missing file throws before any is
        // registered.
        Factory.PrepareConfigs(Local, Metas.Where(meta => meta.LocalOnly)).ForEach(Registry.Register);
    }
}
