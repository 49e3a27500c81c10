using Brightloom.Framework.UI;
using Keystave.Features;
using Keystave.Injection;

namespace Brightloom.Framework.Triggers;

/// <summary>Shows developers that a trigger was pulled.</summary>
public sealed class DebugTriggerTriggerableEvent : Triggerable
{
    public override string Id => "debugTrigger";

    /// <summary>What the player gets must not depend on it.</summary>
    public override bool IsAdHoc => true;

    [Inject]
    private IUserConfirmationHandler ConfirmationHandler { get; set; } = null!;

    [Inject]
    private IFeatureSet FeatureSet { get; set; } = null!;

    public override bool IsReadyToBeTriggered(TriggerExecutionData data) => true;

    protected override Task ProcessInternal(ITrigger trigger, int order) =>
        FeatureSet.GetFeature<DebugTriggersFeature>() is { IsSuspended: false }
            ? ConfirmationHandler.AskOk("Trigger", $"Trigger '{trigger.Id}' pulled!")
            : Task.CompletedTask;
}
