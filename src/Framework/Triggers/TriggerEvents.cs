/*
 * Carries a pulled trigger's id and event limit to analytics, tracked before its actions run, so a
 * pull without events counts too.
 */
using Brightloom.Framework.Analytics.Events;

namespace Brightloom.Framework.Triggers;

/// <summary>What analytics hears of triggers.</summary>
public static class TriggerEvents
{
    public sealed class Activated : AnalyticalEvent
    {
        public Activated(string triggerId, int maxDepth)
        {
            this["category"] = triggerId;
            this["events_limit"] = maxDepth;
        }

        public override string Id => "trigger_activated";
    }
}
