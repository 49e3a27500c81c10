using Keystave.Commands;
using Keystave.Configuration;

namespace Brightloom.Framework.Analytics;

/// <summary>Which trackers get which reports; a tracker that isn't named gets all.</summary>
[Config("analytics", typeof(AnalyticsConfig))]
public interface IAnalyticsConfig
{
    IReadOnlyList<AnalyticalPlatformConfig> Platforms { get; }
}

public sealed class AnalyticsConfig : ConfigFile, IAnalyticsConfig
{
    public IReadOnlyList<AnalyticalPlatformConfig> Platforms { get; set; } = [];
}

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

/// <summary>Tells the trackers what to leave out, or to be silent.</summary>
public sealed class SetupAnalyticsConfigsCommand(IAnalytics analytics, IAnalyticsConfig config) : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
        analytics.SetUpPlatforms(config.Platforms);
        analytics.ResetBlacklistUserProperties();
    }
}
