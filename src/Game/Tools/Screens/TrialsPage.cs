/*
 * Puts a loaded player into a fixed state of won nights and trials, shows the trials tab and, if
 * asked, opens something over it. OnCreated waits for the player before Show runs, since Show
 * writes into his progress and trials. Show tracks the victories, sets the trial states of the
 * first two episodes, attaches the tab and calls the callback last. Before, After and Chest only
 * build a page with four nights and such a callback; it is handed the page because a static method
 * has no injected services of its own.
 */
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Meta.Rewards.Granting;
using Brightloom.Vantra.Meta.Rewards.Model;
using Brightloom.Vantra.Meta.Trials;
using Brightloom.Vantra.Stage;

namespace Brightloom.Vantra.Tools.Screens;

/// <summary>The bell tower of a player who has won some nights and passed some trials, and all windows of trials.</summary>
/// <param name="nights">How many are won.</param>
internal sealed class TrialsPage(int nights, Action<TrialsPage>? show = null) : Component
{
    [Inject]
    private IExecutor Executor { get; set; } = null!;

    [Inject]
    private IStagesProgressionTracker Progress { get; set; } = null!;

    [Inject]
    private IStagesProgressionConfig Story { get; set; } = null!;

    [Inject]
    private ITrialsProgression Trials { get; set; } = null!;

    [Inject]
    private IWindowBuilder Windows { get; set; } = null!;

    [Inject]
    private IRewarder Rewarder { get; set; } = null!;

    [Inject]
    private ITrialRewardsConfig Rewards { get; set; } = null!;

    /// <param name="difficulty">From 0.</param>
    public static TrialsPage Before(int difficulty) => new(
        nights: 4, page => page.Windows.Open(new TrialsInfoWindow.Options(new EpisodeInfo(1, "episode.workshop"), difficulty)));

    public static TrialsPage After(bool isWon, int difficulty) => new(nights: 4, page =>
    {
        if (isWon)
        {
            page.Windows.Open(new TrialsVictoryWindow.Options(1634, difficulty, HasReward: true));
        }
        else
        {
            // Both are opened one right after the other, without waiting for the first to be
            // closed.
            page.Windows.Open<DefeatPopUp>();
            page.Windows.Open(new TrialsDefeatWindow.Options(252, 987, difficulty));
        }
    });

    /// <summary>What the first night pays, out of the chest that is guarded there.</summary>
    public static TrialsPage Chest(int difficulty) => new(nights: 4, page => page.Rewarder.GiveRewards(
        page.Rewards.Rewards("episode.workshop", difficulty),
        RewardGivingOptions.WithCustomPresenter<TrialsChestRewardsPresenter>(),
        new RewardsMetadata { Source = "debug", SubSource = $"{TrialsBattleMode.NumberOf(1, difficulty)}" }));

    protected override void OnCreated() => Executor.LoadPlayer().AndThen(Show);

    private void Show()
    {
        for (int night = 0; night < nights; night++)
        {
            // One victory is tracked for each night, so 4 nights give four calls and 0 gives none.
            Progress.Track(BattleResult.Victory(0, 0, []));
        }

        IReadOnlyList<IEpisodeInfo> story = Story.AllStages();
        // States go by position: difficulty 0 is claimed, 1 completed, 2 opened. The story must
        // have at least two episodes, as the next line reads the second.
        SetUp(story[0], TrialProgressionState.Claimed, TrialProgressionState.Completed, TrialProgressionState.Opened);
        SetUp(story[1], TrialProgressionState.Claimed, TrialProgressionState.Opened);
        Object.Attach(new TrialsTab());
        show?.Invoke(this);
    }

    /// <summary>
    /// Writes the states straight into the difficulties, from 0 up. Difficulties past the last
    /// given state keep what they had, and there must not be more states than difficulties.
    /// </summary>
    private void SetUp(IEpisodeInfo episode, params ReadOnlySpan<TrialProgressionState> states)
    {
        for (int i = 0; i < states.Length; i++)
        {
            Trials.Get(episode.Id).Difficulties[i].State = states[i];
        }
    }
}
