/*
 * Adds an on/off choice to the launcher's rows, off at first.
 */
namespace Brightloom.Framework.LauncherOptions;

public sealed class LauncherCheckboxItem : LauncherItem
{
    public bool Value { get; set; }
}
