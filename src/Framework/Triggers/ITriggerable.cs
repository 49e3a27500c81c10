namespace Brightloom.Framework.Triggers;

/// <summary>Something that may happen when a trigger is pulled. Derive from <see cref="Triggerable"/>.</summary>
public interface ITriggerable
{
    /// <summary>What the configuration calls it.</summary>
    string Id { get; }

    bool HasExceedSessionLimit { get; }

    /// <summary>It doesn't count among the events that a trigger may set off.</summary>
    bool IsAdHoc { get; }

    bool IsReadyToBeTriggered(TriggerExecutionData data);

    /// <param name="order">Its place among the events of this pull, from 1.</param>
    Task Process(ITrigger trigger, int order);
}
