using Keystave.Commands;
using Keystave.Configuration.Runs;

namespace Keystave.Configuration.Commands;

/// <summary>Counts this run; comes before the configurations, which ask for the count.</summary>
public sealed class TrackVersionRunCommand(IVersionRunsCounter runs) : ExecutableCommand
{
    protected override void ExecuteInternal() => runs.TrackRun();
}
