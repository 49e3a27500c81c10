using Brightloom.Engine.Tasks;
using Brightloom.Framework.Analytics.Trackers;
using Keystave.Commands;
using Keystave.Injection;

namespace Brightloom.Framework.Analytics.Commands;

/// <summary>Creates the trackers and lets each join when it is initialized; the launch doesn't wait for them.</summary>
public sealed class SetupAnalyticalPlatformsCommand(
    IAnalytics analytics, IAttributedInstancesFactory<AnalyticsPlatformAttribute, AnalyticsEventTracker> trackers) : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
        foreach (AnalyticsEventTracker tracker in trackers.GetInstances())
        {
            analytics.RegisterPlatform(tracker).Forget();
        }
    }
}
