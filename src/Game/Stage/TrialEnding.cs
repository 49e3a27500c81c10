/*
 * Settles a trial and shows how it ended. Settle records the result and, on victory, moves the
 * trial's progression on; Show reads that progression to learn whether a reward waits, and opens
 * the window for victory or defeat. Settle therefore has to come before Show. Both windows receive
 * plain values through their options, build their panel from them and start their counters once
 * they are open.
 */
using Brightloom.Engine.Drawing;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Battle.Rules.Statistics;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Meta.Trials;

namespace Brightloom.Vantra.Stage;

/// <summary>Lets a trial count. What it pays, the player collects in the lobby.</summary>
internal sealed class TrialsBattleEndProcessor(
    IWindowBuilder windows,
    IStageSelector stages,
    ITrialsProgression trials,
    StageSkillLevelsTimeline skills,
    ILastBattleResultsTracker results) : IBattleEndProcessor
{
    /// <summary>
    /// Keeps progression from being moved on twice. TakeBack leaves it set, so a second victorious
    /// Settle tracks the result again but neither completes nor opens anything.
    /// </summary>
    private bool isPassed;

    public Priority Priority => Priority.High;

    private string EpisodeId => stages.Stage!.Id;

    /// <summary>
    /// The cast throws for a stage of another mode, so CanProcess must have accepted the stage
    /// first.
    /// </summary>
    private int Difficulty => ((TrialsBattleMode)stages.Stage!.Mode).CurrentStageDifficulty;

    public bool CanProcess(StageData stage) => stage.Mode is TrialsBattleMode;

    public void Settle(BattleEndArgs end)
    {
        // The second argument is the list of rewards. It is empty because a trial pays nothing at
        // this point; the player collects in the lobby.
        results.Track(end.ToResult([.. skills.GetAllActivatedSkills(float.MaxValue)]), []);
        if (end.IsVictory && !isPassed)
        {
            isPassed = true;
            trials.Complete(EpisodeId, Difficulty);
            // Passing difficulty 2 completes 2 and opens 3. The current difficulty is read from
            // the selected stage, which this call does not change.
            trials.Open(EpisodeId, Difficulty + 1);
        }
    }

    /// <summary>
    /// Takes back only the tracked result; a completed trial and the difficulty opened after it
    /// remain.
    /// </summary>
    public void TakeBack() => results.Reset();

    public Task Show(BattleEndArgs end)
    {
        // Completed is the state in which something is left to collect. The value matters only for
        // the victory window, though it is read on defeat too. Difficulty serves directly as the
        // index, counted from 0.
        bool hasReward = trials.Get(EpisodeId).Difficulties[Difficulty].State == TrialProgressionState.Completed;
        return end.IsVictory
            ? windows.Open(new TrialsVictoryWindow.Options(end.EnemiesKilled, Difficulty, hasReward)).WaitForClosed()
            : windows.Open(new TrialsDefeatWindow.Options(end.SecondsPast, end.EnemiesKilled, Difficulty)).WaitForClosed();
    }
}

/// <summary>The trial is passed, and its knot sleeps.</summary>
internal sealed class TrialsVictoryWindow(Screen screen, IPictures pictures) : PartyWindow<TrialsVictoryWindow.Options>(screen, pictures)
{
    /// <summary>
    /// A field, because BuildPanel places the tally and OnWindowOpened later sets it counting.
    /// </summary>
    private readonly Tally killed = new("Effects/thread-curl");

    protected override WindowPanel BuildPanel() => new(Localize.Key("trials.victory.header"))
    {
        Content =
        [
            new Row(56) { Content = [new Knot(WindowOptions.Difficulty, 280) { IsBeaten = true }, killed] },
            WindowOptions.HasReward
                ? new Label(Localize.Key("trials.victory.body"), TextRoles.Name) { Width = Length.Fill, Wraps = true, LineSpacing = 1.1f }
                : null,
            new GoOnButton(Close),
        ],
    };

    protected override void OnWindowOpened()
    {
        base.OnWindowOpened();
        // The count starts only when the window has opened, so that the player sees it run.
        killed.CountTo(WindowOptions.KilledEnemiesAmount);
    }

    /// <param name="Difficulty">From 0.</param>
    /// <param name="HasReward">There is something to collect; not for who has passed the trial before.</param>
    public sealed record Options(int KilledEnemiesAmount, int Difficulty, bool HasReward) : IWindowOptions<TrialsVictoryWindow>;
}

/// <summary>The knot has held, and is proud of it.</summary>
internal sealed class TrialsDefeatWindow : Window<TrialsDefeatWindow.Options>
{
    /// <summary>
    /// Shows a duration, fed with the seconds the hero lasted, whereas its neighbour counts
    /// enemies.
    /// </summary>
    private readonly Tally lasted = Tally.OfTime();
    private readonly Tally killed = new("Effects/thread-curl");

    protected override WindowBackground Background => WindowBackground.Clear;

    protected override Element Build() => new EndPage(mood: null)
    {
        Content =
        [
            new WindowPanel(Localize.Key("trials.defeat.header"))
            {
                Anchor = At.Top,
                Margin = EndPage.BelowHero,
                Content =
                [
                    new Knot(WindowOptions.Difficulty, 280),
                    new Row(72) { Content = [lasted, killed] },
                    new GoOnButton(Close),
                ],
            },
        ],
    };

    protected override void OnWindowOpened()
    {
        lasted.CountTo(WindowOptions.SecondsLasted);
        killed.CountTo(WindowOptions.KilledEnemiesAmount);
    }

    /// <param name="Difficulty">From 0.</param>
    public sealed record Options(int SecondsLasted, int KilledEnemiesAmount, int Difficulty) : IWindowOptions<TrialsDefeatWindow>;
}
