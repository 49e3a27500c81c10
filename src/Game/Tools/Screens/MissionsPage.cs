/*
 * Sets up a player with a chosen number of victories and shows the lobby with a missions window
 * over it. The player is loaded first, then some victories are tracked, then missions and
 * achievements are refreshed, and only after that come the victories asked for. The window depends
 * on the first-week flag, and rewards can be claimed at the end, while the window is open.
 */
using Brightloom.Engine.Tasks;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Flow.Lobby;
using Brightloom.Vantra.Meta.Missions;
using Brightloom.Vantra.Meta.Missions.Views;
using Brightloom.Vantra.Meta.Progression;

namespace Brightloom.Vantra.Tools.Screens;

/// <summary>The lobby of a player who has won so many nights today, with the notice board or the calendar of the first week.</summary>
internal sealed class MissionsPage(GameLoop loop, int nights, bool claimed = false, bool isFirstWeek = false) : Component
{
    private const int NightsBefore = 3;

    [Inject]
    private IExecutor Executor { get; set; } = null!;

    [Inject]
    private IStagesProgressionTracker Story { get; set; } = null!;

    [Inject]
    private IStageEventsInvoker Stages { get; set; } = null!;

    [Inject]
    private IReadOnlyList<IMissionsProvider> Missions { get; set; } = [];

    [Inject]
    private ISevenDaysMissionsProvider FirstWeek { get; set; } = null!;

    [Inject]
    private IAchievementsProvider Achievements { get; set; } = null!;

    [Inject]
    private IWindowBuilder Windows { get; set; } = null!;

    [Inject]
    private Waits Waits { get; set; } = null!;

    /// <summary>
    /// The order matters: the three earlier wins are tracked before the refresh commands, those
    /// from the constructor after them. The sequence does not wait for Show, which goes on by
    /// itself.
    /// </summary>
    protected override void OnCreated() => Executor.LoadPlayer()
        .AndThen(() => Win(NightsBefore))
        .AndThen<RefreshMissionsCommand>()
        .AndThen<RefreshAchievementsCommand>()
        .AndThen(() => Show().Forget());

    private async Task Show()
    {
        Win(nights);
        Object.Add(new LobbyPage(loop.Ui));
        // Gives the lobby half a second on the screen before a window opens over it.
        await Waits.Seconds(0.5);
        if (isFirstWeek)
        {
            // The start is recorded before the window opens, so that the window finds a first week
            // that has begun.
            FirstWeek.RecordStart();
            Windows.Open<SevenDaysMissionsWindow>();
        }
        else
        {
            Windows.Open<QuestsWindow>();
        }

        if (claimed)
        {
            // Achievements are not among the missions providers, so they are added to the end of
            // the same run. Each quest is handed to its own provider, with no test here whether it
            // is finished.
            foreach (IQuestsProvider quests in Missions.Append<IQuestsProvider>(Achievements))
            {
                foreach (Quest quest in quests.Items)
                {
                    quests.ClaimReward(quest);
                }
            }
        }
    }

    /// <summary>
    /// Each round starts a stage and then tracks its victory, as a played night would; a count of 0
    /// does nothing.
    /// </summary>
    private void Win(int count)
    {
        for (int i = 0; i < count; i++)
        {
            Stages.InvokeStartStage();
            Story.Track(BattleResult.Victory(enemiesKilled: 1600, bossesKilled: 3, skillsLearned: []));
        }
    }
}
