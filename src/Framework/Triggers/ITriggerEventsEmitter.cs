namespace Brightloom.Framework.Triggers;

/// <summary>Tells with its id of every trigger that is pulled and not resting.</summary>
public interface ITriggerEventsEmitter
{
    event Action<string>? TriggerStarted;

    event Action<string>? TriggerCompleted;
}
