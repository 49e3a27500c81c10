using Brightloom.Framework.Analytics;
using Brightloom.Framework.FirstSession;
using Brightloom.Vantra.Analytics.Performance;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Style.Audio;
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

/// <summary>Ends the muffled sound of a battle that was left during a pause, and begins the lobby's music.</summary>
public sealed class PlayLobbyMusicCommand(ISoundProvider sounds) : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
        sounds.StopPauseSnapshots();
        sounds.TryPlaySound("lobby_music");
    }
}

/// <summary>Has all that is measured from now on count as time in the lobby.</summary>
public sealed class SetLobbyPerformanceAnnotationCommand(IGamePerformanceTuner tuner, ICurrentEpisodeProvider episodes) : ExecutableCommand
{
    protected override void ExecuteInternal() =>
        tuner.SetAnnotation(new PerformanceAnnotation(episodes.CurrentSelectedEpisode.Number, 0, PerformanceState.Lobby));
}

/// <summary>Keeps the screen lit while the game runs. A desktop does so by itself as long as the player touches anything.</summary>
public sealed class SetupScreenSleepTimeOutCommand : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
    }
}

/// <summary>Waits for entities that come with the loaded scenes. Ours are built in the moment a scene is loaded.</summary>
public sealed class WaitForSubsceneLoadCommand : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
    }
}

/// <summary>Deletes the save for developers who ask for it. The launcher has done so before there was any service to read it.</summary>
public sealed class TryDeleteSaveCommand : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
    }
}
