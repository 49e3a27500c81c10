using System.Globalization;

namespace Brightloom.Framework.LauncherOptions;

/// <summary>One row of the developers' launcher: what a <see cref="LauncherOption"/> lets them choose.</summary>
public abstract class LauncherItem
{
    public required string Id { get; init; }

    public required string Description { get; init; }

    /// <summary>For an optional one: beside the box that switches it on.</summary>
    public string EnablerDescription { get; init; } = "";

    public bool IsEnabled { get; set; } = true;
}

public sealed class LauncherCheckboxItem : LauncherItem
{
    public bool Value { get; set; }
}

public sealed class LauncherDropdownItem : LauncherItem
{
    public IReadOnlyList<string> Options { get; init; } = [];

    public int SelectedIndex { get; set; }
}

public sealed class LauncherTextItem : LauncherItem
{
    /// <summary>Stands in the field at first.</summary>
    public string DefaultValue { get; init; } = "";

    /// <summary>What the developer has written; null if they left the field alone.</summary>
    public string? Value { get; set; }

    public bool IsNumber { get; init; }

    /// <summary>The number in the field; 0 if there is none.</summary>
    public int IntValue => int.TryParse(Value ?? DefaultValue, CultureInfo.InvariantCulture, out int number) ? number : 0;
}

/// <summary>Starts the game in a special way.</summary>
public sealed class LauncherButtonItem : LauncherItem
{
    public event Action? OnClick;

    public bool IsPressed { get; private set; }

    public void Click()
    {
        IsPressed = true;
        OnClick.Raise();
    }
}
