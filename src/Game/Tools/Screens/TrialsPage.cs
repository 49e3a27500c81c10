using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Meta.Trials;
using Brightloom.Vantra.Stage;

namespace Brightloom.Vantra.Tools.Screens;

/// <summary>The bell tower of a player who has won some nights and passed some trials, and all windows of trials.</summary>
/// <param name="nights">How many are won.</param>
internal sealed class TrialsPage(int nights, Action<IWindowBuilder>? show = null) : Component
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

    /// <param name="difficulty">From 0.</param>
    public static TrialsPage Before(int difficulty) => new(
        nights: 4, windows => windows.Open(new TrialsInfoWindow.Options(new EpisodeInfo(1, "episode.workshop"), difficulty)));

    public static TrialsPage After(bool isWon, int difficulty) => new(nights: 4, windows =>
    {
        if (isWon)
        {
            windows.Open(new TrialsVictoryWindow.Options(1634, difficulty, HasReward: true));
        }
        else
        {
            windows.Open<DefeatPopUp>();
            windows.Open(new TrialsDefeatWindow.Options(252, 987, difficulty));
        }
    });

    protected override void OnCreated() => Executor.LoadPlayer().AndThen(Show);

    private void Show()
    {
        for (int night = 0; night < nights; night++)
        {
            Progress.Track(BattleResult.Victory(0, 0, []));
        }

        IReadOnlyList<IEpisodeInfo> story = Story.AllStages();
        SetUp(story[0], TrialProgressionState.Claimed, TrialProgressionState.Completed, TrialProgressionState.Opened);
        SetUp(story[1], TrialProgressionState.Claimed, TrialProgressionState.Opened);
        Object.Attach(new TrialsTab());
        show?.Invoke(Windows);
    }

    private void SetUp(IEpisodeInfo episode, params ReadOnlySpan<TrialProgressionState> states)
    {
        for (int i = 0; i < states.Length; i++)
        {
            Trials.Get(episode.Id).Difficulties[i].State = states[i];
        }
    }
}
