using Brightloom.Framework.UI;

namespace Brightloom.Framework.Triggers;

/// <summary>Shows developers that a trigger was pulled.</summary>
public sealed class DebugTriggerTriggerableEvent(IUserConfirmationHandler confirmationHandler) : Triggerable
{
    public override string Id => "debugTrigger";

    /// <summary>What else the trigger sets off must not depend on it.</summary>
    public override bool IsAdHoc => true;

    public override bool IsReadyToBeTriggered(TriggerExecutionData data) => true;

    protected override Task ProcessInternal(ITrigger trigger, int order) =>
        confirmationHandler.AskOk("Trigger", $"Trigger '{trigger.Id}' pulled!");
}
