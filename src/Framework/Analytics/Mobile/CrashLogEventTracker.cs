namespace Brightloom.Framework.Analytics.Mobile;

/// <summary>What a crash log offers: lines and values that accompany a report of a crash.</summary>
public interface ICrashLogClient
{
    void Log(string line);

    void SetCustomKey(string key, string value);

    void SetUserId(string id);
}

/// <summary>Lets a report of a crash tell what happened before it.</summary>
[AnalyticsPlatform]
public sealed class CrashLogEventTracker(ICrashLogClient client) : AnalyticsEventTracker
{
    private const int MostParameters = 3;

    public override string Id => "crashLog";

    public override Task Initialize() => Task.CompletedTask;

    public override void TrackBusinessEvent(
        string currency,
        decimal amount,
        string productTransactionID,
        string businessEventId,
        double nominalPrice,
        Dictionary<string, object?> extraParams) => client.Log($"[in_app_purchase]: {productTransactionID} {businessEventId} {amount}");

    public override void SetUserId(string id) => client.SetUserId(id);

    protected override void TrackEventInternal(string eventKey, Dictionary<string, object?> eventParams) =>
        client.Log($"[{eventKey}]: {string.Join(',', eventParams.Take(MostParameters).Select(pair => $"{pair.Key}:{pair.Value}"))}");

    protected override void SetUserPropertyInternal(string key, object? value) => client.SetCustomKey(key, AnalyticsExtensions.ToText(value));
}
