/*
 * Shows one difficulty of an episode's trial before it is played, with its effects, its rewards
 * and the button that starts it. Both config tables and the progression are asked with the same
 * pair, the episode's id and the difficulty from WindowOptions. The button leads to Start, which
 * makes the episode the current trial and then hands it to the battle starter.
 */
using System.Numerics;
using Brightloom.Engine.Tasks;
using Brightloom.Vantra.Battle.Effects;

namespace Brightloom.Vantra.Meta.Trials;

/// <summary>What is in the way in a trial and what it pays, and the way in.</summary>
public sealed class TrialsInfoWindow(
    ITrialsConfig trials,
    IEffectsConfig effects,
    ITrialRewardsConfig rewards,
    ITrialsProgression progress,
    IBattleStarter battle,
    IQuickPopUp popUp) : Window<TrialsInfoWindow.Options>
{
    private readonly RewardsPanel rewardsPanel = new();

    private string EpisodeId => WindowOptions.Episode.Id;

    private int Difficulty => WindowOptions.Difficulty;

    protected override Element Build() => new WindowPanel(Localize.Key("trials.header", WindowOptions.Episode.Number, Difficulty + 1), Close)
    {
        Content =
        [
            new Knot(Difficulty, 300) { Margin = new Edges(0, -20, 0, 0) },
            new EffectsPanel(trials.EffectIds(EpisodeId, Difficulty).Select(effects.Get)),
            new Row(24) { Height = Theme.Cell.Size, Margin = new Edges(0, 12, 0, 0), Logic = [rewardsPanel] },
            new ActionButton(Localize.Key("trials.start"), () => Start().Forget())
            {
                Tone = ButtonTone.Call,
                Width = Length.Fill,
                ClicksOnce = true,
            },
        ],
    };

    protected override void Initialize()
    {
        rewardsPanel.InitWith(rewards.Rewards(EpisodeId, Difficulty), animate: false).Forget();
        // A claimed trial can still be opened and played, so the check marks tell the player that
        // these rewards are already paid. InitWith is not awaited, so only views that exist by now
        // get a mark.
        if (progress.Get(EpisodeId).Difficulties[Difficulty].State == TrialProgressionState.Claimed)
        {
            foreach (RewardView view in rewardsPanel.Views)
            {
                view.Attach(new Icon("Ui/check", 96) { Anchor = At.TopRight, Offset = new Vector2(20, -20) });
            }
        }
    }

    protected override void OnBackgroundClick() => Close();

    private async Task Start()
    {
        // The episode is selected before the battle starts, because SetCurrent also selects it
        // temporarily in the episode selector. Current keeps this episode even when Start returns
        // false and the player only gets the message.
        progress.SetCurrent(WindowOptions.Episode);
        if (!await battle.Start(WindowOptions.Episode, new TrialsBattleMode(Difficulty)))
        {
            popUp.Notify(Localize.Key("info.popup.noTrial"));
        }
    }

    /// <param name="Difficulty">From 0.</param>
    public sealed record Options(IEpisodeInfo Episode, int Difficulty) : IWindowOptions<TrialsInfoWindow>;
}
