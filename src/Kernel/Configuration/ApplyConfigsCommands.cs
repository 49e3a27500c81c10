using Keystave.Commands;
using Keystave.Configuration.Fetch;
using Keystave.Injection;

namespace Keystave.Configuration;

/// <summary>Asks the remote service; the launch goes on meanwhile.</summary>
public sealed class StartFetchingConfigsCommand : ExecutableCommand
{
    [Inject]
    private CombinedConfigsFetcher Fetcher { get; set; } = null!;

    [Inject]
    private ConfigurationSettings Settings { get; set; } = null!;

    protected override void ExecuteInternal() => Fetcher.StartFetching(TimeSpan.FromSeconds(Settings.TimeoutSeconds));
}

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
        Factory.PrepareConfigs(Local, Metas.Where(meta => meta.LocalOnly)).ForEach(Registry.Register);
    }
}

/// <summary>
/// Waits for the remote service and fills all configurations that may come from there. Without one of them the launch
/// doesn't go on; the log says which file is to blame.
/// </summary>
public sealed class ApplyFetchedConfigsCommand : ExecutableCommand
{
    [Inject]
    private CombinedConfigsFetcher Fetcher { get; set; } = null!;

    [Inject]
    private ConfigsFactory Factory { get; set; } = null!;

    [Inject]
    private IConfigsRegistry Registry { get; set; } = null!;

    [Inject]
    private IReadOnlyList<ConfigMeta> Metas { get; set; } = null!;

    protected override void ExecuteInternal() => CompleteAfter(Apply());

    private async Task Apply()
    {
        await Fetcher.StopFetchingAndApply();
        Factory.PrepareConfigs(Fetcher, Metas.Where(meta => !meta.LocalOnly)).ForEach(Registry.Register);
    }
}
