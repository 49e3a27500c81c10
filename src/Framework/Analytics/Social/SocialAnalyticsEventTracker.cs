/*
 * Passes whitelisted events and purchases on to a social network's client. The whitelist is empty
 * by default, so nothing is sent until a configuration names events. The base class still applies
 * its blacklist and holds events until SetReady, while purchases go to the client directly.
 */
namespace Brightloom.Framework.Analytics.Social;

/// <summary>What the app events of a social network offer.</summary>
public interface ISocialEventsClient
{
    bool IsInitialized { get; }

    void Initialize(Action initialized);

    void ActivateApp();

    void LogAppEvent(string key, Dictionary<string, object?> parameters);

    void LogPurchase(float amount, string currency, Dictionary<string, object?> parameters);
}

/// <summary>Reports to a social network; it hears only of the events that the configuration lists for it.</summary>
[AnalyticsPlatform]
public sealed class SocialAnalyticsEventTracker(ISocialEventsClient client) : AnalyticsEventTracker
{
    public override string Id => "socialEvents";

    public override Task Initialize()
    {
        if (client.IsInitialized)
        {
            client.ActivateApp();
        }
        else
        {
            // Activation has to follow initialization, so it is handed over as the callback; the
            // returned task is complete without waiting for it.
            client.Initialize(client.ActivateApp);
        }

        return Task.CompletedTask;
    }

    public override void TrackBusinessEvent(
        string currency,
        decimal amount,
        string productTransactionID,
        string businessEventId,
        double nominalPrice,
        Dictionary<string, object?> extraParams)
    {
        // Checked here as well as in TrackEventInternal, since LogPurchase below doesn't pass
        // through that method.
        if (!IsEventInWhiteList(businessEventId))
        {
            return;
        }

        // Works on a copy, so the caller's map doesn't gain these three entries.
        var parameters = new Dictionary<string, object?>(extraParams)
        {
            ["social_transaction_id"] = productTransactionID,
            ["value_to_sum"] = nominalPrice,
            ["purchaseAmount"] = nominalPrice,
        };
        TrackEvent(businessEventId, parameters);
        client.LogPurchase((float)amount, currency, parameters);
    }

    public override void SetUserId(string id)
    {
    }

    /// <summary>
    /// The whitelist is read when the event is sent, not when it is reported, so a held event is
    /// judged by the configuration in place at its release.
    /// </summary>
    protected override void TrackEventInternal(string eventKey, Dictionary<string, object?> eventParams)
    {
        if (IsEventInWhiteList(eventKey))
        {
            client.LogAppEvent(eventKey, eventParams);
        }
    }

    protected override void SetUserPropertyInternal(string key, object? value)
    {
    }
}
