using System.Globalization;
using Brightloom.Engine.Resources;

namespace Brightloom.Framework.Analytics;

/// <summary>
/// Keeps all reports on the player's own machine, one line each, so that a run can be read like a story. The configuration
/// "analytics" can switch it off.
/// </summary>
[AnalyticsPlatform]
public sealed class EventLogTracker(EventLog log) : AnalyticsEventTracker
{
    private readonly Dictionary<string, string> properties = [];
    private bool isWriting;

    public override string Id => "debug";

    public override Task Initialize() => Task.CompletedTask;

    public override void TrackBusinessEvent(
        string currency,
        decimal amount,
        string productTransactionID,
        string businessEventId,
        double nominalPrice,
        Dictionary<string, object?> extraParams) => TrackEvent(businessEventId, new(extraParams) { ["amount"] = amount, ["currency"] = currency });

    /// <summary>Whose machine it is needs no mention.</summary>
    public override void SetUserId(string id)
    {
    }

    public override void SetReady()
    {
        isWriting = true;
        foreach ((string key, string text) in properties)
        {
            log.Write($"  {key} is {text}");
        }

        base.SetReady();
    }

    protected override void TrackEventInternal(string eventKey, Dictionary<string, object?> eventParams)
    {
        string details = string.Join(", ", eventParams.Select(pair => $"{pair.Key}: {AnalyticsExtensions.ToText(pair.Value ?? "-")}"));
        log.Write(details.Length > 0 ? $"{eventKey}  {details}" : eventKey);
    }

    protected override void ResetUserPropertyInternal(string userProperty) => properties.Remove(userProperty);

    protected override void SetUserPropertyInternal(string key, object? value)
    {
        // Each launch reports all properties again; only a change is news.
        string text = AnalyticsExtensions.ToText(value);
        string? known = properties.GetValueOrDefault(key);
        properties[key] = text;

        // The configuration, which may switch the log off, comes later than the first properties.
        if (isWriting && known != text)
        {
            log.Write(known is null ? $"  {key} is {text}" : $"  {key} is now {text}, was {known}");
        }
    }
}

/// <summary>
/// The text file "events.log" in the player's folder. When it has grown large it becomes "events.old.log" and a new one
/// begins, so the two never take more than twice <see cref="LargestSize"/>.
/// </summary>
public sealed class EventLog(UserFolder folder, TimeProvider time) : IDisposable
{
    public const int LargestSize = 512 * 1024;

    private StreamWriter? writer;
    private bool isBroken;

    public void Write(string line)
    {
        if (isBroken || !folder.Cache.HasRoomFor(line.Length))
        {
            return;
        }

        try
        {
            writer ??= Open();
            writer.WriteLine($"{Now("HH:mm:ss")}  {line.ReplaceLineEndings(" ")}");
            if (writer.BaseStream.Position > LargestSize)
            {
                Dispose();
            }
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // A full disk, or another running game has it: nobody needs to hear that again with every event.
            isBroken = true;
            Log.Warning($"The event log can't be written: {exception.Message}");
        }
    }

    public void Dispose()
    {
        writer?.Dispose();
        writer = null;
    }

    private StreamWriter Open()
    {
        string path = folder.PathOf("events.log");
        if (File.Exists(path) && new FileInfo(path).Length > LargestSize)
        {
            File.Move(path, folder.PathOf("events.old.log"), overwrite: true);
        }

        var file = new FileStream(path, FileMode.Append, FileAccess.Write, FileShare.Read);
        var opened = new StreamWriter(file) { AutoFlush = true };
        opened.WriteLine($"{(file.Position > 0 ? Environment.NewLine : "")}--- {Now("dddd, d MMMM yyyy")} ---");
        return opened;
    }

    private string Now(string format) => time.GetLocalNow().ToString(format, CultureInfo.InvariantCulture);
}
