namespace Brightloom.Framework.Analytics.Events;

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
