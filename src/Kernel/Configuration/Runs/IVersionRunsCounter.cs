namespace Keystave.Configuration.Runs;

/// <summary>Knows how often the game was started on this device, this run included.</summary>
public interface IVersionRunsCounter
{
    void TrackRun();

    int GetTotalRunsOfCurrentVersion();

    int GetTotalRuns();
}
