namespace Brightloom.Framework.Triggers;

/// <summary>Pulls triggers: what then happens stands in the configurations "triggers" and "triggerables".</summary>
public interface ITriggers
{
    /// <summary>Done when everything that the trigger set off is over; at once when that is nothing.</summary>
    Task PullAndWaitForProcessing<T>(T trigger)
        where T : ITrigger;
}
