namespace Brightloom.Framework.Analytics.Events;

/// <summary>Adds to an event what other features know about it.</summary>
public interface IAnalyticsEventDataExtender
{
    void Extend(string key, Dictionary<string, object?> data);
}
