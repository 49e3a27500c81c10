using Brightloom.Engine.Frame;
using Brightloom.Engine.Tasks;
using Brightloom.Framework.Analytics;
using Keystave.Configuration.Fetch;

namespace Brightloom.Framework.Configuration;

/// <summary>
/// What the game needs of a service that hands out configurations. The fetch may run on any thread; the rest is only
/// called when it has ended well.
/// </summary>
public interface IRemoteConfigService
{
    Task Fetch();

    /// <summary>Makes what was fetched the current values.</summary>
    Task Activate();

    IReadOnlyCollection<string> GetKeys();

    string GetValue(string key);
}

/// <summary>
/// Asks a service within the time that the launch has for it. Whatever goes wrong there, the game starts with the
/// configurations that it has, and analytics hear about it.
/// </summary>
public sealed class CloudConfigFetcher(IRemoteConfigService service, IAnalytics analytics, GameLoop loop) : IConfigsFetcher
{
    private const string Nothing = "none";

    private Task fetch = Task.CompletedTask;
    private Task timeLimit = Task.CompletedTask;
    private TimeSpan limit;
    private int fetchMillis;
    private bool isLoaded;

    public void StartFetching(TimeSpan fetchLimitTime)
    {
        limit = fetchLimitTime;
        timeLimit = loop.Waits.UnscaledSeconds(limit.TotalSeconds);
        fetch = Fetch();
    }

    public async Task StopFetchingAndApply()
    {
        await Task.WhenAny(fetch, timeLimit);
        if (!fetch.IsCompleted)
        {
            fetch.Forget();
            Report("timeout reached", (int)limit.TotalMilliseconds);
            return;
        }

        string status = "ok", info = Nothing;
        try
        {
            await fetch;
            await service.Activate();
            isLoaded = true;
        }
        catch (OperationCanceledException)
        {
            status = "fetching canceled";
        }
        catch (Exception error)
        {
            Log.Exception(error, "The remote configurations");
            (status, info) = fetch.IsFaulted ? ("fetching completed with error", error.Message) : ("applying error", Nothing);
        }

        Report(status, fetchMillis, info);
    }

    public IReadOnlyCollection<string> GetKeys() => isLoaded ? service.GetKeys() : [];

    public bool HasKey(string key) => GetKeys().Contains(key);

    public string GetValue(string key) => isLoaded
        ? service.GetValue(key)
        : throw new InvalidOperationException($"Can not provide value for {key}: remote configs weren't loaded");

    private async Task Fetch()
    {
        double start = loop.Clock.UnscaledNow;
        await service.Fetch();
        fetchMillis = (int)((loop.Clock.UnscaledNow - start) * 1000);
    }

    private void Report(string status, int millis, string info = Nothing) => analytics.TrackGameEvent("cloud_config_download", new()
    {
        ["time_in_millis"] = millis,
        ["download_status"] = isLoaded ? "complete" : "error",
        ["status_code"] = status,
        ["additional_info"] = info,
    });
}

/// <summary>
/// Stands in for a service: hands out the files of a folder by their names without ending. Overrides, A/B tests and what
/// a device keeps of them can be tried out with it.
/// </summary>
public sealed class RemoteConfigFolder(string path) : IRemoteConfigService
{
    private Dictionary<string, string> fetched = [];
    private Dictionary<string, string> active = [];

    public async Task Fetch()
    {
        var texts = new Dictionary<string, string>();
        foreach (string file in Directory.EnumerateFiles(path))
        {
            texts[Path.GetFileNameWithoutExtension(file)] = await File.ReadAllTextAsync(file);
        }

        fetched = texts;
    }

    public Task Activate()
    {
        active = fetched;
        return Task.CompletedTask;
    }

    public IReadOnlyCollection<string> GetKeys() => active.Keys;

    public string GetValue(string key) => active[key];
}
