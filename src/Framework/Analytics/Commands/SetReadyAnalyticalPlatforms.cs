using Keystave.Commands;

namespace Brightloom.Framework.Analytics.Commands;

/// <summary>Lets the trackers send the events of the launch and all that follow.</summary>
public sealed class SetReadyAnalyticalPlatforms(IAnalytics analytics) : ExecutableCommand
{
    protected override void ExecuteInternal() => analytics.SetReady();
}
