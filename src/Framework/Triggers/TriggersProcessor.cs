using Brightloom.Framework.Analytics;
using Brightloom.Framework.Time;

namespace Brightloom.Framework.Triggers;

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
