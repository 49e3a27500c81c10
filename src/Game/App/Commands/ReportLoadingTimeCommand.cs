using Brightloom.Framework.Analytics;
using Brightloom.Framework.FirstSession;
using Keystave.Saves;

namespace Brightloom.Vantra.App.Commands;

/// <summary>Reports how long the player has waited for the game.</summary>
public sealed class ReportLoadingTimeCommand(
    IAnalytics analytics, ILoadTimeTracker loadTime, IFirstSessionChecker firstSession, IStartupTracker startups) : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
        LoadingLog log = loadTime.StopTracking();
        var parameters = new Dictionary<string, object?>
        {
            ["seconds_since_startup"] = log.FilteredTime,

            // Only shops for phones say which of them installed a game.
            ["install_source"] = null,
        };
        if (!firstSession.IsFirstSession)
        {
            parameters["startup_amount"] = startups.StartupsAmount;
        }

        analytics.TrackGameEvent(firstSession.IsFirstSession ? "first_launch" : "next_launch", parameters);
    }
}
