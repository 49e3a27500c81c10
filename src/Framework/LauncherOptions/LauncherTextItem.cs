using System.Globalization;

namespace Brightloom.Framework.LauncherOptions;

public sealed class LauncherTextItem : LauncherItem
{
    /// <summary>Stands in the field at first; it counts as a value only when <see cref="Value"/> says so too.</summary>
    public string DefaultValue { get; init; } = "";

    public string? Value { get; set; }

    public bool IsNumber { get; init; }

    public int IntValue => Value is null ? 0 : int.Parse(Value, CultureInfo.InvariantCulture);
}
