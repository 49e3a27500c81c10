/*
 * Offers a launcher checkbox whose choice suspends or resumes the feature that shows triggers.
 */
using Brightloom.Framework.LauncherOptions;
using Keystave;
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Framework.Triggers;

/// <summary>Switches <see cref="DebugTriggersFeature"/> on.</summary>
[Install]
public sealed class DebugTriggersLauncherOption : LauncherOption<LauncherCheckboxItem>
{
    [Inject]
    private IFeatureSet Features { get; set; } = null!;

    protected override LauncherCheckboxItem CreateItem() => new() { Id = "debug_triggers", Description = "Show triggers" };

    /// <summary>
    /// Inverted because the feature takes suspension: a ticked box passes false, and nothing
    /// happens when the feature is null.
    /// </summary>
    protected override void Apply(LauncherCheckboxItem chosen) => Features.GetFeature<DebugTriggersFeature>()?.SetSuspendedTo(!chosen.Value);
}
