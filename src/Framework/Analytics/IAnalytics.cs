using Brightloom.Framework.Analytics.Events;
using Brightloom.Framework.Analytics.Trackers;

namespace Brightloom.Framework.Analytics;

/// <summary>
/// Takes the reports of all features and hands them to every tracker. No report ever fails for the one who makes it.
/// Features report through a <see cref="BaseAnalyticsEventRouter"/> of their own.
/// </summary>
public interface IAnalytics
{
    /// <param name="eventKey">Lower case with underscores: "rewarded_video_view".</param>
    /// <param name="eventParams">Numbers, texts and null; yes or no as <see cref="AnalyticsExtensions.ToZeroOneFlag"/>. More may be added to it.</param>
    void TrackGameEvent(string eventKey, Dictionary<string, object?> eventParams);

    void Track<T>(T ev)
        where T : AnalyticalEvent;

    /// <summary>A purchase. Trackers hear of what is left of the amount and the price after the store's share.</summary>
    void TrackBusinessEvent(
        string currency,
        decimal amount,
        string productTransactionID,
        string businessEventId,
        double nominalPrice,
        Dictionary<string, object?> extraParams);

    /// <summary>Something that stays true of the player until it changes. It is remembered and sent again at each launch.</summary>
    void SetUserProperty(string key, object? value);

    /// <summary>Done when the tracker is initialized; reports reach it from then on.</summary>
    Task RegisterPlatform(IAnalyticsEventTracker eventTracker);

    void SetUpPlatforms(IReadOnlyList<AnalyticalPlatformConfig> configs);

    void SetUserId(string id);

    /// <summary>The launch is far enough: trackers send what they held back and everything after it at once.</summary>
    void SetReady();

    void ResetBlacklistUserProperties();
}
