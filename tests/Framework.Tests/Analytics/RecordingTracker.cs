/*
 * A tracker for tests that turns whatever the base class lets through into a line of text. The
 * overrides all end in Write, which adds to Sent or, for a tracker created to fail, throws.
 * Filtering and waiting are left to the base class, so Sent shows their effect.
 */
using Brightloom.Framework.Analytics;

namespace Brightloom.Framework.Tests.Analytics;

/// <summary>Writes down what it is sent, one text each.</summary>
internal sealed class RecordingTracker(string id, bool throws = false) : AnalyticsEventTracker
{
    public override string Id => id;

    public List<string> Sent { get; } = [];

    /// <summary>
    /// Completed by the test, which thereby decides when the tracker is initialized.
    /// </summary>
    public TaskCompletionSource Initialized { get; } = new();

    public override Task Initialize() => Initialized.Task;

    public override void TrackBusinessEvent(
        string currency,
        decimal amount,
        string productTransactionID,
        string businessEventId,
        double nominalPrice,
        Dictionary<string, object?> extraParams) => Write($"{businessEventId} {amount} {currency} {nominalPrice}");

    public override void SetUserId(string id) => Write(id);

    /// <summary>
    /// An event without parameters is just its key; others follow it with pairs, as in "res_move
    /// type=gold level=3".
    /// </summary>
    protected override void TrackEventInternal(string eventKey, Dictionary<string, object?> eventParams) =>
        Write(string.Join(' ', [eventKey, .. eventParams.Select(pair => $"{pair.Key}={AnalyticsExtensions.ToText(pair.Value)}")]));

    protected override void ResetUserPropertyInternal(string userProperty) => Write($"no {userProperty}");

    protected override void SetUserPropertyInternal(string key, object? value) => Write($"{key} is {AnalyticsExtensions.ToText(value)}");

    private void Write(string text)
    {
        // Thrown before anything is added, so Sent stays empty for a failing tracker.
        if (throws)
        {
            throw new InvalidOperationException("The service is out of order.");
        }

        Sent.Add(text);
    }
}
