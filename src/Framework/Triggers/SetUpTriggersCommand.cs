/*
 * Builds one executor per configured trigger and hands the list to the configurator, replacing the
 * one before. Session limits go into the triggerables first; then each trigger's rows are resolved
 * by id into ordered actions. The executors share the triggerable instances and one table of rest
 * times, so a limit or cooldown used up through one trigger counts for the others too.
 */
using Brightloom.Framework.FirstSession;
using Keystave.Commands;
using Keystave.Injection;
using Keystave.Modules;
using Keystave;

namespace Brightloom.Framework.Triggers;

/// <summary>Connects triggers with what they set off, as the configurations say.</summary>
public sealed class SetUpTriggersCommand(
    ITriggersConfig triggers,
    ITriggerablesConfig triggerables,
    ITriggersConfigurator configurator,
    IAttributedInstancesFactory<TriggerableAttribute, ITriggerable> factory,
    IInstanceProvider instances,
    IFeatureSet features,
    ISessionNumberProvider sessions) : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
        ITriggerable[] all = [.. factory.GetInstances()];
        foreach (Triggerable triggerable in all.OfType<Triggerable>())
        {
            // Without an entry the limit stays at int.MaxValue; an entry of 0 keeps the
            // triggerable from running at all.
            if (triggerables.SessionLimits.TryGetValue(triggerable.Id, out int limit))
            {
                triggerable.InitSessionLimit(limit);
            }
        }

        var restingUntil = new Dictionary<ITriggerable, DateTime>();
        configurator.SetUp([.. triggers.Triggers.Select(trigger => new TriggerExecutor(
            trigger.Id, trigger.MaxEvents, TimeSpan.FromSeconds(trigger.CooldownSeconds), ActionsOf(trigger, all), restingUntil, sessions))]);
    }

    private List<TriggerAction> ActionsOf(TriggerConfig trigger, ITriggerable[] all)
    {
        var actions = new List<TriggerAction>();
        if (features.GetFeature<DebugTriggersFeature>() is { IsSuspended: false })
        {
            actions.Add(new TriggerAction(instances.GetInstance<DebugTriggerTriggerableEvent>(), TimeSpan.Zero, 0));
        }

        // OrderBy is stable: rows with priorities 1, 0, 0 run as second, third, first.
        foreach (TriggerableConfig row in triggerables.Triggerables.Where(row => row.IsTriggeredBy == trigger.Id).OrderBy(row => row.WithPriority))
        {
            // A row whose event matches no instance is left out; among equal ids the first
            // instance wins.
            if (Array.Find(all, triggerable => triggerable.Id == row.Event) is { } triggerable)
            {
                // An event without a cooldown entry gets 0 seconds, for which the executor notes
                // no rest.
                actions.Add(new TriggerAction(
                    triggerable, TimeSpan.FromSeconds(triggerables.Cooldowns.GetValueOrDefault(row.Event)), row.FromSession));
            }
        }

        return actions;
    }
}

[Install]
internal sealed class TriggersInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services) =>
        services.Add<ITriggersConfigurator, ITriggers, ITriggerEventsEmitter>().ImplementedBy<TriggersProcessor>().AsSingleton();
}
