/*
 * Ties one event class to one tracker class, so that a subclass writes only the typed conversion.
 */
using Brightloom.Framework.Analytics.Trackers;

namespace Brightloom.Framework.Analytics.Events;

/// <inheritdoc cref="IAnalyticalEventDataExtractor"/>
/// <remarks>Mark the class with <see cref="EventDataExtractorAttribute"/>.</remarks>
public abstract class AnalyticalEventDataExtractor<TEvent, TTracker> : IAnalyticalEventDataExtractor
    where TEvent : AnalyticalEvent
    where TTracker : IAnalyticsEventTracker
{
    /// <summary>
    /// The cast holds when the extractor was picked by the event's own type, as the provider does.
    /// </summary>
    public AnalyticalEventData GetData(AnalyticalEvent ev) => GetDataInternal((TEvent)ev);

    public Type GetEventType() => typeof(TEvent);

    public Type GetTrackerType() => typeof(TTracker);

    protected abstract AnalyticalEventData GetDataInternal(TEvent ev);
}
