using Brightloom.Engine.Resources;
using Keystave.Commands;
using Keystave.Json;
using Newtonsoft.Json;

namespace Keystave.Configuration;

/// <summary>Knows how often the game was started on this device, this run included.</summary>
public interface IVersionRunsCounter
{
    void TrackRun();

    int GetTotalRunsOfCurrentVersion();

    int GetTotalRuns();
}

/// <summary>Counts in the preference "local:versions.counter".</summary>
internal sealed class LocalVersionsRunCounter(Preferences preferences, IJsonSerializer serializer, IVersionProvider version) : IVersionRunsCounter
{
    private const string Preference = "local:versions.counter";

    private readonly RunsCounter counter = preferences.ReadRecord<RunsCounter>(Preference, serializer);

    public void TrackRun()
    {
        counter.Runs[version.FullVersion] = GetTotalRunsOfCurrentVersion() + 1;
        preferences.Set(Preference, serializer.Serialize(counter));
    }

    public int GetTotalRunsOfCurrentVersion() => counter.Runs.GetValueOrDefault(version.FullVersion);

    public int GetTotalRuns() => counter.Runs.Values.Sum();

    private sealed class RunsCounter
    {
        [JsonProperty("runs")]
        public Dictionary<string, int> Runs { get; init; } = [];
    }
}

/// <summary>Counts this run; comes before the configurations, which ask for the count.</summary>
public sealed class TrackVersionRunCommand(IVersionRunsCounter runs) : ExecutableCommand
{
    protected override void ExecuteInternal() => runs.TrackRun();
}
