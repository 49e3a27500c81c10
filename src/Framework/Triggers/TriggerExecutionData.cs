namespace Brightloom.Framework.Triggers;

/// <summary>What has happened in one pull of a trigger, for those who don't go together with something else.</summary>
public sealed class TriggerExecutionData
{
    private readonly List<ITriggerable> alreadyExecuted = [];

    public void OnTriggerableExecuted(ITriggerable triggerable) => alreadyExecuted.Add(triggerable);

    public bool AlreadyExecuted<T>()
        where T : ITriggerable => alreadyExecuted.Exists(static triggerable => triggerable is T);
}
