using Brightloom.Vantra.Battle.Stage;

namespace Brightloom.Vantra.Meta.Progression;

/// <summary>Knows how far the player has come.</summary>
public interface ICurrentEpisodeProvider
{
    /// <summary>The highest one that may be played.</summary>
    IEpisodeInfo LastOpenedEpisode { get; }

    /// <summary>The one that the next run plays.</summary>
    IEpisodeInfo CurrentSelectedEpisode { get; }

    /// <summary>The next run may open another episode.</summary>
    bool IsCurrentLast { get; }
}

/// <summary>Lets the player go back to an episode that they have opened.</summary>
public interface ICurrentEpisodeSelector
{
    /// <summary>It stays selected until the player selects another.</summary>
    void Select(int episode);
}

/// <summary>Sends the player to an episode for a single run, whatever they have selected.</summary>
public interface ITemporaryEpisodeSelector
{
    void SelectTemporarily(int episode);
}

/// <summary>Moves the player's place in the story after each run.</summary>
public interface IStagesProgressionTracker
{
    void Track(BattleResult result);

    /// <summary>The player came back without a result.</summary>
    void OnLeave();
}

public interface IEpisodesProgressionEventsEmitter
{
    /// <summary>Another episode is open or selected, or the player survived longer than ever. Tells the last opened one.</summary>
    event Action<int>? StagesProgressionChanged;
}

public interface IBattleResultEventEmitter
{
    /// <summary>A run has ended; raised before it changes anything.</summary>
    event Action<BattleResult>? Tracked;
}

/// <summary>The player's place in the story: what is open, what is selected, and how a run moves it.</summary>
[Saveable(
    typeof(ICurrentEpisodeProvider),
    typeof(IStagesProgressionTracker),
    typeof(IBestStageTimeProvider),
    typeof(IEpisodesProgressionEventsEmitter),
    typeof(IBattleResultEventEmitter),
    typeof(ICurrentEpisodeSelector),
    typeof(ITemporaryEpisodeSelector))]
public sealed class EpisodesProgressionHandler(IStagesProgressionConfig config) : Saveable<EpisodesProgressionSaveData>,
    ICurrentEpisodeProvider,
    IStagesProgressionTracker,
    IBestStageTimeProvider,
    IEpisodesProgressionEventsEmitter,
    IBattleResultEventEmitter,
    ICurrentEpisodeSelector,
    ITemporaryEpisodeSelector
{
    private int lastOpened = 1;
    private int? selected;
    private int? selectedForOneRun;

    public event Action<int>? StagesProgressionChanged;

    public event Action<BattleResult>? Tracked;

    public IEpisodeInfo LastOpenedEpisode => config.GetStageByNumber(lastOpened);

    public IEpisodeInfo CurrentSelectedEpisode => config.GetStageByNumber(selectedForOneRun ?? selected ?? lastOpened);

    public bool IsCurrentLast => CurrentSelectedEpisode.Number == LastOpenedEpisode.Number;

    public bool CurrentLevelIsLast => IsCurrentLast;

    public TimeSpan CurrentStageBestTime { get; private set; }

    public void Track(BattleResult result)
    {
        Tracked.Raise(result);
        var lasted = TimeSpan.FromSeconds(result.SecondsLast);
        if ((selectedForOneRun ?? selected) is not null)
        {
            EndTemporarySelection();
        }
        else if (result.IsVictory)
        {
            lastOpened++;
            CurrentStageBestTime = TimeSpan.Zero;
            OnChanged();
        }
        else if (lasted > CurrentStageBestTime)
        {
            CurrentStageBestTime = lasted;
            OnChanged();
        }
    }

    public void OnLeave() => EndTemporarySelection();

    public void Select(int episode)
    {
        selected = episode == lastOpened ? null : episode;
        OnChanged();
    }

    public void SelectTemporarily(int episode) => selectedForOneRun = episode;

    protected override EpisodesProgressionSaveData Serialize() =>
        new() { Stage = lastOpened, Seconds = (int)CurrentStageBestTime.TotalSeconds, Selected = selected };

    protected override void Deserialize(EpisodesProgressionSaveData save, DateTime lastSaveTime)
    {
        lastOpened = save.Stage;

        // Any other would keep the player from their next episode.
        selected = save.Selected > 0 && save.Selected < lastOpened ? save.Selected : null;
        CurrentStageBestTime = TimeSpan.FromSeconds(save.Seconds);
    }

    private void EndTemporarySelection()
    {
        if (selectedForOneRun is not null)
        {
            selectedForOneRun = null;
            StagesProgressionChanged.Raise(lastOpened);
        }
    }

    private void OnChanged()
    {
        ScheduleSave();
        StagesProgressionChanged.Raise(lastOpened);
    }
}

public sealed class EpisodesProgressionSaveData : SaveComponent
{
    public override string Name => "MainProgression";

    /// <summary>The number of the last opened episode.</summary>
    public int Stage { get; set => field = Math.Max(1, value); } = 1;

    /// <summary>How long the player has survived there.</summary>
    public int Seconds { get; set; }

    /// <summary>The number of the earlier episode that the player wants to play again.</summary>
    public int? Selected { get; set; }
}
