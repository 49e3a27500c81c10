/*
 * Takes the player into an episode's level and reports whether that worked. Start fills the shared
 * PlayerStartingStats, selects the stage, covers the screen, switches scenes and then awaits the
 * stage's own start. An exception in those steps is logged, sends the player back to the lobby and
 * becomes false.
 */
using Brightloom.Engine.Tasks;
using Brightloom.Vantra.Analytics.Performance;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Stage;

namespace Brightloom.Vantra.Flow;

/// <inheritdoc cref="IBattleStarter"/>
internal sealed class BattleStarter(
    IStageSelector stages,
    PlayerStartingStats startingStats,
    IPlayerStatsGetter stats,
    IEpisodeVariantProvider variants,
    IScreenFade screenFade,
    IScenesFlow scenes,
    IGamePerformanceTuner tuner,
    IWindowBuilder windows) : IBattleStarter
{
    private const string Loading = "Episode";

    public async Task<bool> Start(IEpisodeInfo episode, BattleMode battleMode, Action<PlayerStartingStats>? prepareHero = null)
    {
        tuner.TrackLoadingTime(PerformanceGroup.Game, new PerformanceAnnotation(episode.Number, 0, PerformanceState.LoadingEpisode), Loading);
        windows.Open<BlockInteractionWindow>();
        try
        {
            (prepareHero ?? PrepareAsUsual)(startingStats);

            // The night before all others plays like the first of them.
            stages.Select(new StageData(episode.Id, battleMode, Math.Max(1, episode.Number), variants.GetVariantFor(episode.Id)));
            // Awaited because a Hide during the cover's arrival would leave it up.
            await screenFade.Show();
            Scene level = await scenes.SwitchToStage(episode.Id);
            tuner.StopLoadingTime(PerformanceGroup.Game, Loading);
            tuner.SetAnnotation(new PerformanceAnnotation(episode.Number, 0, PerformanceState.Episode));

            // A player who leaves before the fight begins has had their battle.
            await level.Get<StageSetup>()!.Start().OrEnd();
            return true;
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"The level of {episode} can't be played");
            // The failure may have come before the stop above, with the measurement still running.
            tuner.StopLoadingTime(PerformanceGroup.Game, Loading);
            // This shows and removes the cover itself, so no Hide is needed here.
            await scenes.ReturnToLobby(episode.Id);
            return false;
        }
    }

    /// <summary>
    /// Runs only without a prepareHero; a caller's own delegate replaces it entirely and must set
    /// every value it relies on.
    /// </summary>
    private void PrepareAsUsual(PlayerStartingStats hero)
    {
        hero.Attack = stats.Attack;
        hero.Hp = stats.Health;
        hero.Def = stats.Defence;
        hero.AdditionalHeal = stats.AdditionalHeal;
    }
}
