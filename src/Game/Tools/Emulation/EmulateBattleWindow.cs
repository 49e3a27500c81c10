/*
 * Lets a developer choose the end of a battle and then runs what follows it. Won and Lost both
 * lead to End, which selects the stage, works out rewards, tracks the result, shows the matching
 * window and returns to the lobby. Play it starts a real battle of the same episode instead. The
 * slider's time goes only into a defeat; a victory is built without it.
 */
using Brightloom.Engine.Tasks;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Flow;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Meta.Rewards.Model;
using Brightloom.Vantra.Stage;

namespace Brightloom.Vantra.Tools.Emulation;

/// <summary>Asks how the battle ends, and after how long.</summary>
internal sealed class EmulateBattleWindow(
    IBattleStarter battle,
    ILastBattleResultsTracker results,
    IWindowBuilder windows,
    IScenesFlow scenes,
    IStageRewardsProvider provider,
    ICurrentEpisodeProvider episodes,
    IBestStageTimeProvider best,
    IStageSelector stages) : Window
{
    /// <summary>
    /// The length of time at a slider value of 1.
    /// </summary>
    private const int Minutes = 15;
    private const int KilledInVictory = 1600;
    private readonly Label time = new("", TextRoles.Heading);
    private readonly ValueSlider slider = new() { Value = 0.1f };

    /// <summary>
    /// The initial slider value of 0.1 gives 0.1 * 15 * 60 = 90 seconds, a value of 1 gives 900.
    /// The cast drops fractions of a second.
    /// </summary>
    private int Seconds => (int)(slider.Value * Minutes * 60);

    protected override Element Build()
    {
        // The handler covers later moves only, so the label is filled once by hand on the next
        // line.
        slider.Changed += _ => ShowTime();
        ShowTime();
        return new WindowPanel($"Night {episodes.CurrentSelectedEpisode.Number}")
        {
            Content =
            [
                time,
                slider,
                new ActionButton("Won", () => End(BattleResult.Victory(0, 0, []), KilledInVictory).Forget()) { Tone = ButtonTone.Yes, Width = Length.Fill },
                new ActionButton("Lost", () => End(BattleResult.Defeat(Seconds, 0, 0, []), killed: 0).Forget()) { Tone = ButtonTone.No, Width = Length.Fill },
                new ActionButton("Play it", Play) { Width = Length.Fill },
            ],
        };
    }

    private void ShowTime() => time.Text = TimeSpan.FromSeconds(Seconds).ToMinutesSecondsString();

    private void Play()
    {
        Close();
        battle.Start(episodes.CurrentSelectedEpisode, BattleMode.Default).Forget();
    }

    private async Task End(BattleResult result, int killed)
    {
        Close();
        IEpisodeInfo episode = episodes.CurrentSelectedEpisode;
        // Selected before rewards are asked for, because the provider is told only whether the
        // battle was lost, not which episode it belongs to.
        stages.Select(new StageData(episode.Id, BattleMode.Default, episode.Number));
        IReadOnlyList<Reward> rewards = provider.GetRewardsInEpisode(!result.IsVictory);
        results.Track(result, rewards);
        // Waits until the developer has closed the window; only then does the return to the lobby
        // begin.
        await (result.IsVictory
            ? windows.Open(new VictoryWindow.Options(rewards, killed)).WaitForClosed()
            : windows.Open(new DefeatWindow.Options(rewards, result.SecondsLast, (int)best.CurrentStageBestTime.TotalSeconds, killed)).WaitForClosed());
        await scenes.ReturnToLobby(levelName: null);
    }
}
