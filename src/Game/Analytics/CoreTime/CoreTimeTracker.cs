/*
 * Stage, pause and focus events each set a flag through Change, which opens an interval once all
 * three allow play and closes it when one forbids it. Closing adds the interval to the saved
 * total, reports the total and schedules a save. An interval that is still open isn't part of the
 * total.
 */
using Brightloom.Framework.Analytics;
using Brightloom.Framework;
using Brightloom.Vantra.Battle.Stage;
using Keystave.Saves;

namespace Brightloom.Vantra.Analytics.CoreTime;

/// <summary>Adds up the time that the player fights: while a stage runs, isn't paused and is being looked at.</summary>
[Saveable(typeof(IGamePauseListener))]
public sealed class CoreTimeTracker : Saveable<CoreTimeTrackerSaveData>, IGamePauseListener
{
    private readonly GameLoop loop;
    private bool isInStage;
    private bool isPaused;
    private bool isAway;
    private double secondsPlayed;
    /// <summary>
    /// Start of the open interval in the loop's real seconds; null while nothing is counted.
    /// </summary>
    private double? since;

    public CoreTimeTracker(IStageEventEmitter stage, IApplicationFocusEventsEmitter focus, GameLoop loop)
    {
        this.loop = loop;
        stage.StageStarted += () => Change(ref isInStage, true);
        stage.StageFinished += () =>
        {
            Change(ref isInStage, false);
            // Set directly, as the interval is already closed. A stage that ends while paused must
            // not leave the next one paused.
            isPaused = false;
        };
        focus.ApplicationFocused += hasFocus => Change(ref isAway, !hasFocus);
    }

    [Inject]
    private IAnalytics Analytics { get; set; } = null!;

    public void OnPause() => Change(ref isPaused, true);

    public void OnResume() => Change(ref isPaused, false);

    protected override CoreTimeTrackerSaveData Serialize() => new() { SecondsPlayedInCore = (int)secondsPlayed };

    protected override void Deserialize(CoreTimeTrackerSaveData save, DateTime lastSaveTime) => secondsPlayed = save.SecondsPlayedInCore;

    private void Change(ref bool condition, bool value)
    {
        condition = value;
        bool isPlaying = isInStage && !isPaused && !isAway;
        if (isPlaying)
        {
            // A repeated event keeps the first start.
            since ??= loop.RealSeconds;
        }
        else if (since is { } start)
        {
            secondsPlayed += loop.RealSeconds - start;
            since = null;
            // Whole minutes, since the cast comes before the division: 150.7 seconds give 2.
            Analytics.SetUserProperty("lt_core_playtime", (int)secondsPlayed / 60);
            ScheduleSave();
        }
    }
}

public sealed class CoreTimeTrackerSaveData : SaveComponent
{
    public override string Name => "CoreTimeTracking";

    public int SecondsPlayedInCore { get; set; }
}
