namespace Brightloom.Framework.Analytics.Mobile;

/// <summary>What a mobile analytics service offers. A build for such a platform brings the client and binds it.</summary>
public interface IMobileAnalyticsClient
{
    /// <summary>The state of what the service needs on the device; "Available" when it can work.</summary>
    Task<string> CheckDependencies();

    void EnableCollection(TimeSpan sessionTimeout, string signUpMethod);

    /// <param name="parameters">Each a long, a double or a text.</param>
    void LogEvent(string key, IReadOnlyList<KeyValuePair<string, object>> parameters);

    /// <param name="value">Null clears it.</param>
    void SetUserProperty(string key, string? value);

    void SetUserId(string id);
}
