namespace Brightloom.Framework.Analytics;

/// <summary>Tells of the player's properties as they are reported.</summary>
public interface IAnalyticsEventsEmitter
{
    event Action<string, object?>? OnUserPropertyValueChanged;
}
