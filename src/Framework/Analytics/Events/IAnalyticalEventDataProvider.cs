using Brightloom.Framework.Analytics.Trackers;

namespace Brightloom.Framework.Analytics.Events;

/// <summary>Knows in which form a tracker wants an event.</summary>
public interface IAnalyticalEventDataProvider
{
    AnalyticalEventData GetDataFor<TEvent, TTracker>(TEvent ev, TTracker tracker)
        where TEvent : AnalyticalEvent
        where TTracker : IAnalyticsEventTracker;
}
