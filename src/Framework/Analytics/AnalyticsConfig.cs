using Brightloom.Framework.Analytics.Trackers;
using Keystave.Configuration;

namespace Brightloom.Framework.Analytics;

public sealed class AnalyticsConfig : ConfigFile, IAnalyticsConfig
{
    public IReadOnlyList<AnalyticalPlatformConfig> Platforms { get; set; } = [];
}
