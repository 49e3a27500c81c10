namespace Brightloom.Framework.Analytics.Events;

/// <summary>Gives one kind of event another form for one tracker. Derive from <see cref="AnalyticalEventDataExtractor{TEvent, TTracker}"/>.</summary>
public interface IAnalyticalEventDataExtractor
{
    AnalyticalEventData GetData(AnalyticalEvent ev);

    Type GetEventType();

    Type GetTrackerType();
}
