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
