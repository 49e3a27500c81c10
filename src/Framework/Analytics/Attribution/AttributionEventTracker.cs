namespace Brightloom.Framework.Analytics.Attribution;

/// <summary>
/// What a service offers that knows which advert a player came from. It keeps its keys to itself and hands its answers to
/// the <see cref="AttributionCallbacks"/> it is started with.
/// </summary>
public interface IAttributionClient
{
    void Start(AttributionCallbacks callbacks);

    void SendEvent(string key, Dictionary<string, string> parameters);

    void SetCurrency(string currency);

    void SetCustomerUserId(string id);
}

/// <summary>Reports to an install-attribution service, which takes nothing but text.</summary>
[AnalyticsPlatform]
public sealed class AttributionEventTracker(IAttributionClient client, IAnalytics analytics) : AnalyticsEventTracker
{
    public override string Id => "attribution";

    public override Task Initialize()
    {
        client.Start(new AttributionCallbacks(analytics));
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
        if (IsEventInBlackList(businessEventId))
        {
            return;
        }

        var parameters = new Dictionary<string, string>
        {
            ["attr_currency"] = currency,
            ["attr_revenue"] = AnalyticsExtensions.ToText(amount),
            ["attr_quantity"] = "1",
            ["attr_receipt_id"] = productTransactionID,
        };
        foreach ((string key, object? value) in extraParams)
        {
            parameters[key] = AnalyticsExtensions.ToText(value);
        }

        client.SetCurrency(currency);
        client.SendEvent(businessEventId, parameters);
    }

    public override void SetUserId(string id) => client.SetCustomerUserId(id);

    protected override void TrackEventInternal(string eventKey, Dictionary<string, object?> eventParams) =>
        client.SendEvent(eventKey, eventParams.ToDictionary(pair => pair.Key, pair => AnalyticsExtensions.ToText(pair.Value ?? "undefined")));

    protected override void SetUserPropertyInternal(string key, object? value)
    {
    }
}
