/*
 * Takes the player from the lobby into an episode. Start selects the stage first, covers the
 * screen with the fade and only then switches the scene, while the tuner measures the loading
 * time.
 */
using Brightloom.Engine;
using Brightloom.Vantra.Analytics.Performance;
using Brightloom.Vantra.Flow;
using Brightloom.Vantra.Stage;

namespace Brightloom.Vantra.Meta.Progression;

/// <inheritdoc cref="IBattleStarter"/>
internal sealed class BattleStarter(IStageSelector stages, IScreenFade screenFade, IScenesFlow scenes, IGamePerformanceTuner tuner) : IBattleStarter
{
    private const string Loading = "Episode";

    public async Task Start(IEpisodeInfo episode)
    {
        tuner.TrackLoadingTime(PerformanceGroup.Game, new PerformanceAnnotation(episode.Number, 0, PerformanceState.LoadingEpisode), Loading);
        stages.Select(new StageData(episode.Id, BattleMode.Default, episode.Number));
        await screenFade.Show();
        try
        {
            await scenes.SwitchToStage(episode.Id);
        }
        catch (Exception exception)
        {
            // A level that throws isn't passed on to the caller: it is logged, and the player goes
            // back to the lobby.
            Log.Exception(exception, $"The level of {episode} can't be played");
            await scenes.ReturnToLobby(episode.Id);
            return;
        }

        // Group and name are those given to TrackLoadingTime, so this ends the same measurement.
        tuner.StopLoadingTime(PerformanceGroup.Game, Loading);
        tuner.SetAnnotation(new PerformanceAnnotation(episode.Number, 0, PerformanceState.Episode));
    }
}
