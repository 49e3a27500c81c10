/*
 * Gives a tracker its own form of an event if an extractor exists for that pair, else the event's
 * id and parameters.
 */
using Brightloom.Framework.Analytics.Trackers;
using Keystave.Injection;

namespace Brightloom.Framework.Analytics.Events;

/// <inheritdoc cref="IAnalyticalEventDataProvider"/>
public sealed class AnalyticalEventDataProvider(IAttributedInstancesFactory<EventDataExtractorAttribute, IAnalyticalEventDataExtractor> extractors)
    : IAnalyticalEventDataProvider
{
    /// <summary>
    /// Two extractors for the same pair make ToDictionary throw.
    /// </summary>
    private readonly Dictionary<(Type Event, Type Tracker), IAnalyticalEventDataExtractor> extractors =
        extractors.GetInstances().ToDictionary(extractor => (extractor.GetEventType(), extractor.GetTrackerType()));

    /// <summary>
    /// Looks up the runtime types, not TEvent and TTracker, and only exact matches count: an
    /// extractor for a base class isn't found.
    /// </summary>
    public AnalyticalEventData GetDataFor<TEvent, TTracker>(TEvent ev, TTracker tracker)
        where TEvent : AnalyticalEvent
        where TTracker : IAnalyticsEventTracker =>
        extractors.TryGetValue((ev.GetType(), tracker.GetType()), out IAnalyticalEventDataExtractor? extractor)
            ? extractor.GetData(ev)
            : new AnalyticalEventData(ev.Id, ev.Parameters);
}
