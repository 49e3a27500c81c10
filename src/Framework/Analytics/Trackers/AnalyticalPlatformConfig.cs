namespace Brightloom.Framework.Analytics.Trackers;

/// <summary>What one tracker gets.</summary>
public sealed record AnalyticalPlatformConfig
{
    /// <summary>The tracker's <see cref="IAnalyticsEventTracker.Id"/>.</summary>
    public string Id { get; init; } = "";

    public bool IsDisabled { get; init; }

    public IReadOnlyList<string> EventsBlacklist { get; init; } = [];

    /// <summary>Only for trackers that send nothing else than this.</summary>
    public IReadOnlyList<string> EventsWhitelist { get; init; } = [];

    public IReadOnlyList<string> UserPropertiesBlacklist { get; init; } = [];
}
