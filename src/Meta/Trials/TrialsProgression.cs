using Brightloom.Framework.Alerter;
using Brightloom.Vantra.Meta.Features;

namespace Brightloom.Vantra.Meta.Trials;

/// <summary>
/// Knows which trials the player may enter, which they have passed, and what they still have to collect. A trial is an episode
/// that they have won, played again at one of three difficulties, counted from 0.
/// </summary>
public interface ITrialsProgression
{
    IReadOnlyList<TrialProgression> AllTrials { get; }

    /// <summary>The one that was started last since the game began; null before.</summary>
    IEpisodeInfo? Current { get; }

    TrialProgression Get(string levelId);

    /// <summary>The next run is a trial of this episode.</summary>
    void SetCurrent(IEpisodeInfo level);

    void Open(string levelId, int stage);

    /// <summary>The player has passed it.</summary>
    void Complete(string levelId, int stage);

    /// <summary>Gives the player what a passed trial pays.</summary>
    void Claim(string levelId, int stage);
}

public interface ITrialsEventEmitter
{
    /// <summary>Something was collected.</summary>
    event Action<TrialProgression>? TrialsStageUpdated;
}

/// <summary>From one to the next, and never back.</summary>
public enum TrialProgressionState
{
    Locked,
    Opened,

    /// <summary>Passed, and not yet paid.</summary>
    Completed,
    Claimed,
}

/// <summary>One difficulty.</summary>
public sealed class TrialEpisode
{
    public TrialProgressionState State { get; set; }
}

/// <summary>The difficulties of one episode, the easiest first.</summary>
public sealed class TrialProgression
{
    public List<TrialEpisode> Difficulties { get; set => field = value ?? []; } = [];

    public string EpisodeId { get; set; } = "";

    public static TrialProgression Default(string levelId) => new()
    {
        EpisodeId = levelId,
        Difficulties = [new() { State = TrialProgressionState.Opened }, new(), new()],
    };
}

/// <inheritdoc cref="ITrialsProgression"/>
[Saveable(typeof(ITrialsProgression), typeof(ITrialsEventEmitter))]
internal sealed class TrialsProgression(
    IRewarder rewarder, ITrialRewardsConfig rewards, ITemporaryEpisodeSelector episodes, IStagesProgressionConfig story)
    : Saveable<TrialsProgressionSaveData>, ITrialsProgression, ITrialsEventEmitter
{
    private List<TrialProgression> progress = [];

    public event Action<TrialProgression>? TrialsStageUpdated;

    public IReadOnlyList<TrialProgression> AllTrials => progress;

    public IEpisodeInfo? Current { get; private set; }

    public TrialProgression Get(string levelId)
    {
        TrialProgression? trial = progress.Find(trial => trial.EpisodeId == levelId);
        if (trial is null)
        {
            progress.Add(trial = TrialProgression.Default(levelId));
        }

        return trial;
    }

    public void SetCurrent(IEpisodeInfo level)
    {
        Current = level;
        episodes.SelectTemporarily(level.Number);
    }

    public void Open(string levelId, int stage) => Advance(levelId, stage, TrialProgressionState.Opened, "Trying to open not closed stage");

    public void Complete(string levelId, int stage) => Advance(levelId, stage, TrialProgressionState.Completed, "Trying to complete not opened stage");

    public void Claim(string levelId, int stage)
    {
        // It is saved as paid together with what it pays, so nobody is paid twice.
        if (Advance(levelId, stage, TrialProgressionState.Claimed, "Trying to claim not completed stage"))
        {
            int number = TrialsBattleMode.NumberOf(story.GetStageNumber(levelId), stage);
            rewarder.GiveRewards(
                rewards.Rewards(levelId, stage), RewardGivingOptions.FullScreen, new RewardsMetadata { Source = "episode", SubSource = $"{number}" });
            TrialsStageUpdated.Raise(Get(levelId));
        }
    }

    protected override TrialsProgressionSaveData Serialize() => new() { Progress = progress };

    protected override void Deserialize(TrialsProgressionSaveData save, DateTime lastSaveTime) =>
        progress = save.Progress.FindAll(trial => trial.Difficulties.Count == TrialProgression.Default("").Difficulties.Count);

    /// <param name="complaint">Logged if it isn't its turn, as for who passes a trial again.</param>
    /// <returns>Whether it was. Behind the last difficulty there is none.</returns>
    private bool Advance(string levelId, int stage, TrialProgressionState next, string complaint)
    {
        if (Get(levelId).Difficulties.ElementAtOrDefault(stage) is not { } trial)
        {
            return false;
        }

        if (trial.State != next - 1)
        {
            Log.Warning(complaint);
            return false;
        }

        trial.State = next;
        ScheduleSave();
        return true;
    }
}

public sealed class TrialsProgressionSaveData : SaveComponent
{
    public override string Name => "TrialsProgressionSaveData";

    public List<TrialProgression> Progress { get; set => field = value ?? []; } = [];
}

[MetaFeature]
public sealed class TrialsMetaFeature : MetaFeatureByEpisode
{
    public override string Id => "trials";

    public override int UnlockInEpisode => 3;
}

/// <summary>Calls when a passed trial has something for the player.</summary>
[Alert]
internal sealed class TrialsAlerter : IAlerter
{
    private readonly ITrialsProgression trials;

    public TrialsAlerter(ITrialsProgression trials, ITrialsEventEmitter events)
    {
        this.trials = trials;
        events.TrialsStageUpdated += _ => AlerterUpdated.Raise();
    }

    public event Action? AlerterUpdated;

    public string Id => "CollectTrials";

    public bool Alerted => trials.AllTrials.SelectMany(trial => trial.Difficulties).Any(trial => trial.State == TrialProgressionState.Completed);
}
