using Brightloom.Framework.Analytics.Trackers;
using Keystave.Configuration;

namespace Brightloom.Framework.Analytics;

/// <summary>Which trackers get which reports; a tracker that isn't named gets all.</summary>
[Config("analytics", typeof(AnalyticsConfig))]
public interface IAnalyticsConfig
{
    IReadOnlyList<AnalyticalPlatformConfig> Platforms { get; }
}
