namespace Brightloom.Framework.Triggers;

/// <summary>Takes the triggers that the configurations describe. Before that, pulls do nothing.</summary>
public interface ITriggersConfigurator
{
    void SetUp(IReadOnlyList<TriggerExecutor> executors);
}
