using Keystave.Commands;

namespace Brightloom.Framework.Analytics.Commands;

/// <summary>Tells the trackers what to leave out, or to be silent.</summary>
public sealed class SetupAnalyticsConfigsCommand(IAnalytics analytics, IAnalyticsConfig config) : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
        analytics.SetUpPlatforms(config.Platforms);
        analytics.ResetBlacklistUserProperties();
    }
}
