using Brightloom.Vantra.Analytics.Performance;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Meta.Progression;

namespace Brightloom.Vantra.Flow;

/// <inheritdoc cref="IBattleStarter"/>
internal sealed class BattleStarter(
    IStageSelector stages, IScreenFade screenFade, IScenesFlow scenes, IGamePerformanceTuner tuner, IWindowBuilder windows)
    : IBattleStarter
{
    private const string Loading = "Episode";

    public async Task<bool> Start(IEpisodeInfo episode, BattleMode battleMode)
    {
        tuner.TrackLoadingTime(PerformanceGroup.Game, new PerformanceAnnotation(episode.Number, 0, PerformanceState.LoadingEpisode), Loading);
        windows.Open<BlockInteractionWindow>();
        stages.Select(new StageData(episode.Id, battleMode, episode.Number));
        await screenFade.Show();
        bool isLoaded = await TryLoad(episode);
        tuner.StopLoadingTime(PerformanceGroup.Game, Loading);
        if (isLoaded)
        {
            tuner.SetAnnotation(new PerformanceAnnotation(episode.Number, 0, PerformanceState.Episode));
        }
        else
        {
            await scenes.ReturnToLobby(episode.Id);
        }

        return isLoaded;
    }

    private async Task<bool> TryLoad(IEpisodeInfo episode)
    {
        try
        {
            await scenes.SwitchToStage(episode.Id);
            return true;
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"The level of {episode} can't be played");
            return false;
        }
    }
}
