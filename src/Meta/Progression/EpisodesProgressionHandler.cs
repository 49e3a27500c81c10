using Brightloom.Engine.Frame;
using Brightloom.Vantra.Battle.Stage;

namespace Brightloom.Vantra.Meta.Progression;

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
        Handlers.Raise(Tracked, result, "The result of a battle");
        var lasted = TimeSpan.FromSeconds(result.SecondsLast);
        if ((selectedForOneRun ?? selected) is not null)
        {
            selectedForOneRun = null;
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

    public void OnLeave() => selectedForOneRun = null;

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

    private void OnChanged()
    {
        ScheduleSave();
        Handlers.Raise(StagesProgressionChanged, lastOpened, "The progress in the story");
    }
}
