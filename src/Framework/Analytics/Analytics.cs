using Keystave;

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

/// <summary>Tells of the player's properties as they are reported.</summary>
public interface IAnalyticsEventsEmitter
{
    event Action<string, object?>? OnUserPropertyValueChanged;
}

/// <inheritdoc cref="IAnalytics"/>
public sealed class Analytics(
    IFeatureSet featureSet, IAnalyticalEventDataProvider eventDataProvider, IAnalyticsEventDataExtender eventDataExtender)
    : IAnalytics, IAnalyticsEventsEmitter
{
    private const decimal AmountWithoutFee = 0.85m;
    private const double PriceWithoutFee = 0.7;

    private readonly List<IAnalyticsEventTracker> eventTrackers = [];
    private readonly Dictionary<string, AnalyticalPlatformConfig> configs = [];
    private AnalyticsFeature? feature;
    private bool isReady;

    public event Action<string, object?>? OnUserPropertyValueChanged;

    private bool IsSuspended => (feature ??= featureSet.GetFeature<AnalyticsFeature>()) is { IsSuspended: true };

    public void TrackGameEvent(string eventKey, Dictionary<string, object?> eventParams)
    {
        eventDataExtender.Extend(eventKey, eventParams);
        Report(tracker => tracker.TrackEvent(eventKey, eventParams));
    }

    public void Track<T>(T ev)
        where T : AnalyticalEvent => Report(tracker =>
        {
            AnalyticalEventData data = eventDataProvider.GetDataFor(ev, tracker);
            tracker.TrackEvent(data.Id, data.Params);
        });

    public void TrackBusinessEvent(
        string currency,
        decimal amount,
        string productTransactionID,
        string businessEventId,
        double nominalPrice,
        Dictionary<string, object?> extraParams) => Report(tracker => tracker.TrackBusinessEvent(
            currency, amount * AmountWithoutFee, productTransactionID, businessEventId, nominalPrice * PriceWithoutFee, extraParams));

    public void SetUserProperty(string key, object? value)
    {
        Report(tracker => tracker.SetUserProperty(key, value));
        OnUserPropertyValueChanged.Raise(key, value);
    }

    public void SetUserId(string id) => Report(tracker => tracker.SetUserId(id));

    public async Task RegisterPlatform(IAnalyticsEventTracker eventTracker)
    {
        await eventTracker.Initialize();
        eventTrackers.Add(eventTracker);

        // One that takes its time to initialize may come after the others were set up.
        if (configs.TryGetValue(eventTracker.Id, out AnalyticalPlatformConfig? config))
        {
            SetUp(eventTracker, config);
        }

        if (isReady)
        {
            Guard(eventTracker.SetReady);
        }
    }

    public void SetUpPlatforms(IReadOnlyList<AnalyticalPlatformConfig> configs)
    {
        foreach (AnalyticalPlatformConfig config in configs)
        {
            this.configs[config.Id] = config;
            if (eventTrackers.Find(tracker => tracker.Id == config.Id) is { } tracker)
            {
                SetUp(tracker, config);
            }
        }
    }

    public void SetReady()
    {
        isReady = true;
        eventTrackers.ForEach(tracker => Guard(tracker.SetReady));
    }

    public void ResetBlacklistUserProperties() => eventTrackers.ForEach(tracker => Guard(tracker.ResetBlacklistUserProperties));

    private void SetUp(IAnalyticsEventTracker tracker, AnalyticalPlatformConfig config)
    {
        if (config.IsDisabled)
        {
            eventTrackers.Remove(tracker);
        }
        else
        {
            tracker.SetUpConfig(config);
        }
    }

    private void Report(Action<IAnalyticsEventTracker> report)
    {
        if (!IsSuspended)
        {
            eventTrackers.ForEach(tracker => Guard(() => report(tracker)));
        }
    }

    /// <summary>Reports are made in the middle of what matters to the player, such as a reward that is being given.</summary>
    private static void Guard(Action action) => Safely.Run(action, "A report to analytics is lost");
}

/// <summary>While it is suspended no report reaches any tracker.</summary>
[AppFeature]
public sealed class AnalyticsFeature : AppFeature
{
    public override string Id => "feature.analytics";

    public override bool SupportsSuspension => true;
}
