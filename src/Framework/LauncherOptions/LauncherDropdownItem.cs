/*
 * Holds a row's options and the index of the chosen one, 0 at first.
 */
namespace Brightloom.Framework.LauncherOptions;

public sealed class LauncherDropdownItem : LauncherItem
{
    public IReadOnlyList<string> Options { get; init; } = [];

    public int SelectedIndex { get; set; }
}
