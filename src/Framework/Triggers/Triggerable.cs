using Keystave.Modules;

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

/// <summary>Base of what triggers set off: counts how often it may still run before the game is started again.</summary>
public abstract class Triggerable : ITriggerable
{
    private int sessionLimit = int.MaxValue;

    public abstract string Id { get; }

    public virtual bool IsAdHoc => false;

    public bool HasExceedSessionLimit => sessionLimit < 1;

    public void InitSessionLimit(int limit) => sessionLimit = limit;

    public abstract bool IsReadyToBeTriggered(TriggerExecutionData data);

    public Task Process(ITrigger trigger, int order)
    {
        if (HasExceedSessionLimit)
        {
            return Task.CompletedTask;
        }

        sessionLimit--;
        return ProcessInternal(trigger, order);
    }

    protected abstract Task ProcessInternal(ITrigger trigger, int order);
}

/// <summary>On a <see cref="Triggerable"/>: it is created at launch, and the configuration "triggerables" says what sets it off.</summary>
public sealed class TriggerableAttribute : KeystaveAttribute;

/// <summary>What has happened in one pull of a trigger, for those who don't go together with something else.</summary>
public sealed class TriggerExecutionData
{
    private readonly List<ITriggerable> alreadyExecuted = [];

    public void OnTriggerableExecuted(ITriggerable triggerable) => alreadyExecuted.Add(triggerable);

    public bool AlreadyExecuted<T>()
        where T : ITriggerable => alreadyExecuted.Exists(static triggerable => triggerable is T);
}
