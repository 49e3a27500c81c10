/*
 * The contract between the analytics and one destination for reports. In AnalyticsEventTracker
 * events wait for SetReady while user properties pass at once, so SetUpConfig has to come before
 * SetReady for its lists to apply to the held events.
 */
namespace Brightloom.Framework.Analytics.Trackers;

/// <summary>Passes reports on to one place that keeps them. Derive from <see cref="AnalyticsEventTracker"/>.</summary>
public interface IAnalyticsEventTracker
{
    string Id { get; }

    void TrackEvent(string eventKey, Dictionary<string, object?> eventParams);

    void TrackBusinessEvent(
        string currency,
        decimal amount,
        string productTransactionID,
        string businessEventId,
        double nominalPrice,
        Dictionary<string, object?> extraParams);

    void SetUserProperty(string key, object? value);

    void ResetBlacklistUserProperties();

    void SetUpConfig(AnalyticalPlatformConfig config);

    Task Initialize();

    void SetUserId(string id);

    void SetReady();
}
