/*
 * Base for trackers: it filters events and user properties by configuration, and queues events
 * until the launch is ready. TrackEvent either drops, queues or forwards an event to
 * TrackEventInternal, which a subclass implements. SetReady opens the gate and replays the queue
 * in the order of arrival. User properties are filtered but not queued, so they go out under
 * whatever configuration is set at that moment.
 */
namespace Brightloom.Framework.Analytics.Trackers;

/// <summary>Leaves out what the configuration says, and holds events back until the launch has given all configurations.</summary>
public abstract class AnalyticsEventTracker : IAnalyticsEventTracker
{
    private readonly Queue<(string Key, Dictionary<string, object?> Params)> eventsToSendWhenReady = [];
    /// <summary>
    /// The default has empty lists, so nothing is filtered until SetUpConfig replaces it as a
    /// whole.
    /// </summary>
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

    /// <summary>
    /// Neither filtered nor held back at this level; a subclass gets both for the event part by
    /// going through TrackEvent.
    /// </summary>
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

    /// <summary>
    /// Clears properties that are now blacklisted but may have been sent earlier. It calls the
    /// internal method directly, as SetUserProperty would skip these very keys.
    /// </summary>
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
        // Must be set before the loop: otherwise TrackEvent would put each event back into the
        // queue and the loop would not end.
        isReady = true;
        while (eventsToSendWhenReady.TryDequeue(out (string Key, Dictionary<string, object?> Params) waiting))
        {
            // The try stands inside the loop so that one failing event doesn't keep the later ones
            // from being sent.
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

    /// <summary>
    /// Does nothing unless overridden, for trackers that have no way to clear a property.
    /// </summary>
    protected virtual void ResetUserPropertyInternal(string userProperty)
    {
    }

    protected abstract void SetUserPropertyInternal(string key, object? value);
}
