using Brightloom.Framework.Analytics.Events;

namespace Brightloom.Framework.Analytics.Trackers;

/// <summary>
/// Keeps all reports on the player's own machine, one line each, so that a run can be read like a story. The configuration
/// "analytics" can switch it off.
/// </summary>
[AnalyticsPlatform]
public sealed class EventLogTracker(EventLog log) : AnalyticsEventTracker
{
    private readonly Dictionary<string, string> properties = [];
    private bool isWriting;

    public override string Id => "debug";

    public override Task Initialize() => Task.CompletedTask;

    public override void TrackBusinessEvent(
        string currency,
        decimal amount,
        string productTransactionID,
        string businessEventId,
        double nominalPrice,
        Dictionary<string, object?> extraParams) => TrackEvent(businessEventId, new(extraParams) { ["amount"] = amount, ["currency"] = currency });

    /// <summary>Whose machine it is needs no mention.</summary>
    public override void SetUserId(string id)
    {
    }

    public override void SetReady()
    {
        isWriting = true;
        foreach ((string key, string text) in properties)
        {
            log.Write($"  {key} is {text}");
        }

        base.SetReady();
    }

    protected override void TrackEventInternal(string eventKey, Dictionary<string, object?> eventParams)
    {
        string details = string.Join(", ", eventParams.Select(pair => $"{pair.Key}: {AnalyticsExtensions.ToText(pair.Value ?? "-")}"));
        log.Write(details.Length > 0 ? $"{eventKey}  {details}" : eventKey);
    }

    protected override void ResetUserPropertyInternal(string userProperty) => properties.Remove(userProperty);

    protected override void SetUserPropertyInternal(string key, object? value)
    {
        // Each launch reports all properties again; only a change is news.
        string text = AnalyticsExtensions.ToText(value);
        string? known = properties.GetValueOrDefault(key);
        properties[key] = text;

        // The configuration, which may switch the log off, comes later than the first properties.
        if (isWriting && known != text)
        {
            log.Write(known is null ? $"  {key} is {text}" : $"  {key} is now {text}, was {known}");
        }
    }
}
