/*
 * Passes events, revenue, user properties and the user id on to a product-analytics client.
 * Ordinary events take the base class's path of blacklist and waiting queue before they get to the
 * client. A purchase is reported twice, as an event and as revenue, and only the event can wait in
 * that queue.
 */
namespace Brightloom.Framework.Analytics.Product;

/// <summary>What a product-analytics service offers. It keeps its key to itself.</summary>
public interface IProductAnalyticsClient
{
    void Initialize();

    void LogEvent(string key, Dictionary<string, object?> properties);

    void LogRevenue(string productId, int quantity, double price);

    void SetUserProperties(Dictionary<string, object?> properties);

    void SetUserId(string id);
}

/// <summary>Reports to a product-analytics service.</summary>
[AnalyticsPlatform]
public sealed class ProductAnalyticsEventTracker(IProductAnalyticsClient client) : AnalyticsEventTracker
{
    public override string Id => "productAnalytics";

    public override Task Initialize()
    {
        client.Initialize();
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
        // TrackEvent checks the blacklist too, but that would stop only the event; this check
        // keeps the revenue back as well.
        if (!IsEventInBlackList(businessEventId))
        {
            TrackEvent(businessEventId, extraParams);
            // Needs "product_id" in the extra parameters: the indexer throws when the key is
            // missing, after the event has been tracked.
            client.LogRevenue(AnalyticsExtensions.ToText(extraParams["product_id"]), 1, nominalPrice);
        }
    }

    public override void SetUserId(string id) => client.SetUserId(id);

    protected override void TrackEventInternal(string eventKey, Dictionary<string, object?> eventParams) => client.LogEvent(eventKey, eventParams);

    protected override void SetUserPropertyInternal(string key, object? value) => client.SetUserProperties(new() { [key] = value });
}
