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
