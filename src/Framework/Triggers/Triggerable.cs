namespace Brightloom.Framework.Triggers;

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
