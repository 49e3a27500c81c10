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
