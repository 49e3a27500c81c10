using Brightloom.Framework.LauncherOptions;
using Brightloom.Framework.UI;
using Keystave.Injection;
using Keystave.Modules;
using Keystave;

namespace Brightloom.Framework.Triggers;

/// <summary>Shows a message at every pull of a trigger. Developers switch it on in the launcher.</summary>
[AppFeature]
public sealed class DebugTriggersFeature : AppFeature
{
    public override string Id => "debug.triggers";

    public override bool SupportsSuspension => true;

    public override bool IsActiveByDefault => false;

    public override bool IsReadAtStartOnly => true;
}

/// <summary>Switches <see cref="DebugTriggersFeature"/> on.</summary>
[Install]
public sealed class DebugTriggersLauncherOption : LauncherOption<LauncherCheckboxItem>
{
    [Inject]
    private IFeatureSet Features { get; set; } = null!;

    protected override LauncherCheckboxItem CreateItem() => new() { Id = "debug_triggers", Description = "Show triggers" };

    protected override void Apply(LauncherCheckboxItem chosen) => Features.GetFeature<DebugTriggersFeature>()?.SetSuspendedTo(!chosen.Value);
}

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
