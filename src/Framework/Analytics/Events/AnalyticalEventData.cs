namespace Brightloom.Framework.Analytics.Events;

/// <summary>An event as a tracker gets it.</summary>
public readonly record struct AnalyticalEventData(string Id, Dictionary<string, object?> Params)
{
    public AnalyticalEventData(string id)
        : this(id, [])
    {
    }
}
