/*
 * Gives the shared CombinedConfigsFetcher its time limit in seconds; ApplyFetchedConfigsCommand
 * awaits that same singleton, so this command has to run before it.
 */
using Keystave.Commands;
using Keystave.Configuration.Fetch;
using Keystave.Injection;

namespace Keystave.Configuration.Commands;

/// <summary>Asks the remote service; the launch goes on meanwhile.</summary>
public sealed class StartFetchingConfigsCommand : ExecutableCommand
{
    [Inject]
    private CombinedConfigsFetcher Fetcher { get; set; } = null!;

    [Inject]
    private ConfigurationSettings Settings { get; set; } = null!;

    protected override void ExecuteInternal() => Fetcher.StartFetching(TimeSpan.FromSeconds(Settings.TimeoutSeconds));
}
