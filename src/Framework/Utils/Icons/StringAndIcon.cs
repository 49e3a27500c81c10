namespace Brightloom.Framework.Utils.Icons;

/// <summary>One line of the table of icons.</summary>
/// <param name="Icon">A picture by its name, "Ui/gold".</param>
public sealed record StringAndIcon(string Id, string? Icon);
