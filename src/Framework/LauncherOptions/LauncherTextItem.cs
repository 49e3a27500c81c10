using System.Globalization;

namespace Brightloom.Framework.LauncherOptions;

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
