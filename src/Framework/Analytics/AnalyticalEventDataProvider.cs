/*
 * Lets a tracker receive an event in a form of its own. The provider collects the marked
 * extractors once, keyed by event type and tracker type, and GetDataFor asks the matching one or
 * falls back to the event's own id and parameters.
 */
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Framework.Analytics;

/// <summary>Gives one kind of event another form for one tracker. Derive from <see cref="AnalyticalEventDataExtractor{TEvent, TTracker}"/>.</summary>
public interface IAnalyticalEventDataExtractor
{
    AnalyticalEventData GetData(AnalyticalEvent ev);

    Type GetEventType();

    Type GetTrackerType();
}

/// <inheritdoc cref="IAnalyticalEventDataExtractor"/>
/// <remarks>Mark the class with <see cref="EventDataExtractorAttribute"/>.</remarks>
public abstract class AnalyticalEventDataExtractor<TEvent, TTracker> : IAnalyticalEventDataExtractor
    where TEvent : AnalyticalEvent
    where TTracker : IAnalyticsEventTracker
{
    /// <summary>
    /// The cast holds because the provider picks an extractor by the event's exact type; any
    /// unrelated event would throw here.
    /// </summary>
    public AnalyticalEventData GetData(AnalyticalEvent ev) => GetDataInternal((TEvent)ev);

    public Type GetEventType() => typeof(TEvent);

    public Type GetTrackerType() => typeof(TTracker);

    protected abstract AnalyticalEventData GetDataInternal(TEvent ev);
}

public sealed class EventDataExtractorAttribute : KeystaveAttribute;

/// <summary>Knows in which form a tracker wants an event.</summary>
public interface IAnalyticalEventDataProvider
{
    AnalyticalEventData GetDataFor<TEvent, TTracker>(TEvent ev, TTracker tracker)
        where TEvent : AnalyticalEvent
        where TTracker : IAnalyticsEventTracker;
}

/// <inheritdoc cref="IAnalyticalEventDataProvider"/>
public sealed class AnalyticalEventDataProvider(IAttributedInstancesFactory<EventDataExtractorAttribute, IAnalyticalEventDataExtractor> extractors)
    : IAnalyticalEventDataProvider
{
    /// <summary>
    /// Two extractors for the same pair make ToDictionary throw, so constructing the provider
    /// fails.
    /// </summary>
    private readonly Dictionary<(Type Event, Type Tracker), IAnalyticalEventDataExtractor> extractors =
        extractors.GetInstances().ToDictionary(extractor => (extractor.GetEventType(), extractor.GetTrackerType()));

    /// <summary>
    /// Looks up runtime types, since Analytics passes trackers typed as the interface. The match is
    /// exact: a class derived from TEvent gets the fallback, whose dictionary is the event's own
    /// and is shared between trackers.
    /// </summary>
    public AnalyticalEventData GetDataFor<TEvent, TTracker>(TEvent ev, TTracker tracker)
        where TEvent : AnalyticalEvent
        where TTracker : IAnalyticsEventTracker =>
        extractors.TryGetValue((ev.GetType(), tracker.GetType()), out IAnalyticalEventDataExtractor? extractor)
            ? extractor.GetData(ev)
            : new AnalyticalEventData(ev.Id, ev.Parameters);
}
