using Brightloom.Engine.Resources;
using Keystave.Json;
using Keystave.Utils;
using Newtonsoft.Json;

namespace Keystave.Configuration.Runs;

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
