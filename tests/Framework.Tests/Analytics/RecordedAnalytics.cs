/*
 * Takes the place of the analytics hub in tests of features that report to it. Game events, typed
 * events and purchases end up in one list in the order of the calls, properties in a dictionary;
 * the calls that set up platforms do nothing.
 */
using Brightloom.Framework.Analytics;

namespace Brightloom.Framework.Tests.Analytics;

/// <summary>Keeps what a feature reports.</summary>
internal sealed class RecordedAnalytics : IAnalytics
{
    /// <summary>
    /// Holds the caller's dictionaries themselves, so a change made after the call shows up here
    /// too.
    /// </summary>
    public List<(string Key, Dictionary<string, object?> Params)> Events { get; } = [];

    public Dictionary<string, object?> Properties { get; } = [];

    public void TrackGameEvent(string eventKey, Dictionary<string, object?> eventParams) => Events.Add((eventKey, eventParams));

    /// <summary>
    /// A later value replaces the earlier one, so repeated reports can not be counted here.
    /// </summary>
    public void SetUserProperty(string key, object? value) => Properties[key] = value;

    public void Track<T>(T ev)
        where T : AnalyticalEvent => Events.Add((ev.Id, ev.Parameters));

    /// <summary>
    /// Keeps the id and the extra parameters; currency, amount, transaction and nominal price are
    /// dropped.
    /// </summary>
    public void TrackBusinessEvent(
        string currency,
        decimal amount,
        string productTransactionID,
        string businessEventId,
        double nominalPrice,
        Dictionary<string, object?> extraParams) => Events.Add((businessEventId, extraParams));

    public Task RegisterPlatform(IAnalyticsEventTracker eventTracker) => Task.CompletedTask;

    public void SetUpPlatforms(IReadOnlyList<AnalyticalPlatformConfig> configs)
    {
    }

    public void SetUserId(string id)
    {
    }

    public void SetReady()
    {
    }

    public void ResetBlacklistUserProperties()
    {
    }
}
