using System.Collections;

namespace Brightloom.Framework.Analytics;

/// <summary>An event with a class of its own, for those that several places report or that one tracker needs in another form.</summary>
public abstract class AnalyticalEvent
{
    /// <summary>The event's key.</summary>
    public abstract string Id { get; }

    public Dictionary<string, object?> Parameters { get; } = [];

    public object? this[string key]
    {
        get => Parameters[key];
        set => Parameters[key] = value;
    }
}

/// <summary>An event as a tracker gets it.</summary>
public readonly record struct AnalyticalEventData(string Id, Dictionary<string, object?> Params)
{
    public AnalyticalEventData(string id)
        : this(id, [])
    {
    }
}

/// <summary>Small helpers for the parameters of events.</summary>
public static class AnalyticsExtensions
{
    /// <summary>How reports say yes and no.</summary>
    public static int ToZeroOneFlag(this bool flag) => flag ? 1 : 0;

    public static bool HasKeyWithValue(this IReadOnlyDictionary<string, object?> data, string key, string value) =>
        data.TryGetValue(key, out object? found) && found as string == value;

    /// <summary>A value as text, the same on every device; lists as "[a,b]".</summary>
    public static string ToText(object? value) => value switch
    {
        null => "",
        string text => text,
        IEnumerable list => $"[{string.Join(',', list.Cast<object?>())}]",
        _ => value.ToString() ?? "",
    };
}
