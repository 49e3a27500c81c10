using Brightloom.Framework.Analytics;
using Brightloom.Framework.Time;

namespace Brightloom.Framework.Triggers;

/// <summary>Pulls triggers: what then happens stands in the configurations "triggers" and "triggerables".</summary>
public interface ITriggers
{
    /// <summary>Done when everything that the trigger set off is over; at once when that is nothing.</summary>
    Task PullAndWaitForProcessing<T>(T trigger)
        where T : ITrigger;
}

/// <summary>Takes the triggers that the configurations describe. Before that, pulls do nothing.</summary>
public interface ITriggersConfigurator
{
    void SetUp(IReadOnlyList<TriggerExecutor> executors);
}

/// <summary>Tells with its id of every trigger that is pulled and not resting.</summary>
public interface ITriggerEventsEmitter
{
    event Action<string>? TriggerStarted;

    event Action<string>? TriggerCompleted;
}

/// <inheritdoc cref="ITriggers"/>
public sealed class TriggersProcessor(IAnalytics analytics, ITimeProvider time) : ITriggers, ITriggersConfigurator, ITriggerEventsEmitter
{
    private IReadOnlyList<TriggerExecutor> executors = [];

    public event Action<string>? TriggerStarted;

    public event Action<string>? TriggerCompleted;

    public void SetUp(IReadOnlyList<TriggerExecutor> executors) => this.executors = executors;

    public async Task PullAndWaitForProcessing<T>(T trigger)
        where T : ITrigger
    {
        TriggerExecutor? executor = executors.FirstOrDefault(executor => executor.CanExecute(trigger));
        if (executor is null || executor.IsInCooldown(time))
        {
            return;
        }

        analytics.Track(new TriggerEvents.Activated(trigger.Id, executor.MaxDepth));
        TriggerStarted.Raise(trigger.Id);
        await executor.Execute(trigger, time);
        TriggerCompleted.Raise(trigger.Id);
    }
}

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
