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
