using Brightloom.Framework.LauncherOptions;
using Keystave.Modules;

namespace Brightloom.Framework.Time;

/// <summary>Off, the clock of the device is trusted and can be moved.</summary>
[Install]
public sealed class ValidateTimeLauncherOption : LauncherOption<LauncherCheckboxItem>
{
    protected override LauncherCheckboxItem CreateItem() => new() { Id = "validate_time", Description = "Validate time", Value = true };
}
