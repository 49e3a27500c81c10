using Brightloom.Framework.Analytics.Events;
using Brightloom.Framework.Analytics.Trackers;

namespace Brightloom.Framework.Analytics.Product;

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
        if (!IsEventInBlackList(businessEventId))
        {
            TrackEvent(businessEventId, extraParams);
            client.LogRevenue(AnalyticsExtensions.ToText(extraParams["product_id"]), 1, nominalPrice);
        }
    }

    public override void SetUserId(string id) => client.SetUserId(id);

    protected override void TrackEventInternal(string eventKey, Dictionary<string, object?> eventParams) => client.LogEvent(eventKey, eventParams);

    protected override void SetUserPropertyInternal(string key, object? value) => client.SetUserProperties(new() { [key] = value });
}
