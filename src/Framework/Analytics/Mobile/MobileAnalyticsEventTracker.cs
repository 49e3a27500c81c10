/*
 * Sends events and user properties to a mobile analytics client, and the user id to the crash log
 * as well. Events come in through the base class, which filters them and holds them until
 * SetReady, and then reach the client as a list of typed parameters. User properties and the user
 * id skip that wait and go out at once.
 */
using System.Globalization;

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

/// <summary>Reports to a mobile analytics service.</summary>
[AnalyticsPlatform]
public sealed class MobileAnalyticsEventTracker(IMobileAnalyticsClient client, ICrashLogClient crashLog) : AnalyticsEventTracker
{
    private const int SessionTimeoutSeconds = 300;

    public override string Id => "mobileAnalytics";

    /// <summary>
    /// A status other than "Available" is only logged: the task still completes normally, so
    /// whoever awaits it sees no failure, and collection is not enabled here.
    /// </summary>
    public override async Task Initialize()
    {
        string status = await client.CheckDependencies();
        if (status == "Available")
        {
            client.EnableCollection(TimeSpan.FromSeconds(SessionTimeoutSeconds), "store_account");
        }
        else
        {
            Log.Error($"Could not resolve deps: {status}");
        }
    }

    /// <summary>
    /// The purchase becomes an ordinary event, so the blacklist and the wait for SetReady apply to
    /// it. The parameters are copied first, which leaves the caller's map alone; "value" and
    /// "currency" replace entries of the same name.
    /// </summary>
    public override void TrackBusinessEvent(
        string currency,
        decimal amount,
        string productTransactionID,
        string businessEventId,
        double nominalPrice,
        Dictionary<string, object?> extraParams) =>
        TrackEvent(businessEventId, new(extraParams) { ["value"] = (float)amount, ["currency"] = currency });

    public override void SetUserId(string id)
    {
        client.SetUserId(id);
        crashLog.SetUserId(id);
        crashLog.SetCustomKey("Culture", CultureInfo.CurrentCulture.Name);
        crashLog.SetCustomKey("Culture.invariant", CultureInfo.InvariantCulture.Name);
    }

    protected override void TrackEventInternal(string eventKey, Dictionary<string, object?> eventParams) =>
        client.LogEvent(eventKey, [.. eventParams.Select(pair => KeyValuePair.Create(pair.Key, ToParameter(pair.Value)))]);

    protected override void ResetUserPropertyInternal(string userProperty) => client.SetUserProperty(userProperty, null);

    /// <summary>
    /// A null value throws here, because the client would take null as an order to clear the
    /// property; clearing goes through ResetUserPropertyInternal.
    /// </summary>
    protected override void SetUserPropertyInternal(string key, object? value) => client.SetUserProperty(
        key, AnalyticsExtensions.ToText(value ?? throw new ArgumentNullException(nameof(value), $"The property {key} has no value.")));

    /// <summary>
    /// Narrows values to the three types the client takes: an int 3 becomes the long 3, a float 4.5
    /// the double 4.5. Other types, decimal and bool among them, become text.
    /// </summary>
    private static object ToParameter(object? value) => value switch
    {
        int or long => Convert.ToInt64(value, CultureInfo.InvariantCulture),
        float or double => Convert.ToDouble(value, CultureInfo.InvariantCulture),
        _ => AnalyticsExtensions.ToText(value),
    };
}
