using Brightloom.Engine.Tasks;
using Keystave.Commands;
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Framework.Analytics;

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

/// <summary>Leaves out what the configuration says, and holds events back until the launch has given all configurations.</summary>
public abstract class AnalyticsEventTracker : IAnalyticsEventTracker
{
    private readonly Queue<(string Key, Dictionary<string, object?> Params)> eventsToSendWhenReady = [];
    private AnalyticalPlatformConfig config = new();
    private bool isReady;

    public abstract string Id { get; }

    public void TrackEvent(string eventKey, Dictionary<string, object?> eventParams)
    {
        if (IsEventInBlackList(eventKey))
        {
            return;
        }

        if (isReady)
        {
            TrackEventInternal(eventKey, eventParams);
        }
        else
        {
            // A copy: the one who reports may go on to use the map.
            eventsToSendWhenReady.Enqueue((eventKey, new(eventParams)));
        }
    }

    public abstract void TrackBusinessEvent(
        string currency,
        decimal amount,
        string productTransactionID,
        string businessEventId,
        double nominalPrice,
        Dictionary<string, object?> extraParams);

    public void SetUserProperty(string key, object? value)
    {
        if (!config.UserPropertiesBlacklist.Contains(key))
        {
            SetUserPropertyInternal(key, value);
        }
    }

    public void ResetBlacklistUserProperties()
    {
        foreach (string key in config.UserPropertiesBlacklist)
        {
            ResetUserPropertyInternal(key);
        }
    }

    public void SetUpConfig(AnalyticalPlatformConfig config) => this.config = config;

    public abstract Task Initialize();

    public abstract void SetUserId(string id);

    public virtual void SetReady()
    {
        isReady = true;
        while (eventsToSendWhenReady.TryDequeue(out (string Key, Dictionary<string, object?> Params) waiting))
        {
            try
            {
                // Again through the front door: the configuration came after the event.
                TrackEvent(waiting.Key, waiting.Params);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, $"The event {waiting.Key} of the launch is lost for \"{Id}\"");
            }
        }
    }

    protected bool IsEventInBlackList(string name) => config.EventsBlacklist.Contains(name);

    protected bool IsEventInWhiteList(string name) => config.EventsWhitelist.Contains(name);

    protected abstract void TrackEventInternal(string eventKey, Dictionary<string, object?> eventParams);

    protected virtual void ResetUserPropertyInternal(string userProperty)
    {
    }

    protected abstract void SetUserPropertyInternal(string key, object? value);
}

/// <summary>On an <see cref="AnalyticsEventTracker"/> that the launch creates.</summary>
public sealed class AnalyticsPlatformAttribute : KeystaveAttribute;

/// <summary>Creates the trackers and lets each join when it is initialized; the launch doesn't wait for them.</summary>
public sealed class SetupAnalyticalPlatformsCommand(
    IAnalytics analytics, IAttributedInstancesFactory<AnalyticsPlatformAttribute, AnalyticsEventTracker> trackers) : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
        foreach (AnalyticsEventTracker tracker in trackers.GetInstances())
        {
            analytics.RegisterPlatform(tracker).Forget();
        }
    }
}

/// <summary>Lets the trackers send the events of the launch and all that follow.</summary>
public sealed class SetReadyAnalyticalPlatforms(IAnalytics analytics) : ExecutableCommand
{
    protected override void ExecuteInternal() => analytics.SetReady();
}
