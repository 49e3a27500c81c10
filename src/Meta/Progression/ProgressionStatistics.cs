using Brightloom.Framework.Analytics;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Battle.Rules.Statistics;

namespace Brightloom.Vantra.Meta.Progression;

/// <summary>Counts the runs that the player has begun. Who comes back to life in a run begins none.</summary>
public interface IProgressionStatisticsHolder
{
    /// <summary>The number of the episode that the latest run played; 0 before the first.</summary>
    int CurrentEpisode { get; }

    int CurrentEpisodeTries { get; }

    int TotalEpisodesTries { get; }

    int GetTriesPerLevel(int number);
}

/// <inheritdoc cref="IProgressionStatisticsHolder"/>
[Saveable(typeof(IProgressionStatisticsHolder), typeof(IStageStartingListener))]
public sealed class ProgressionStatistics(ICurrentEpisodeNumberProvider episode)
    : Saveable<ProgressionStatisticsSaveData>, IProgressionStatisticsHolder, IStageStartingListener
{
    private Dictionary<int, int> episodeTries = [];

    public int CurrentEpisode { get; private set; }

    public int CurrentEpisodeTries => GetTriesPerLevel(CurrentEpisode);

    public int TotalEpisodesTries { get; private set; }

    public int GetTriesPerLevel(int number) => episodeTries.GetValueOrDefault(number);

    public Task OnStageStarting()
    {
        CurrentEpisode = episode.GetCurrentEpisodeNumber();
        episodeTries[CurrentEpisode] = CurrentEpisodeTries + 1;
        TotalEpisodesTries++;
        ScheduleSave();
        return Task.CompletedTask;
    }

    protected override ProgressionStatisticsSaveData Serialize() =>
        new() { CurrentEpisode = CurrentEpisode, TotalEpisodesTries = TotalEpisodesTries, EpisodeTries = episodeTries };

    protected override void Deserialize(ProgressionStatisticsSaveData save, DateTime lastSaveTime) =>
        (CurrentEpisode, TotalEpisodesTries, episodeTries) = (save.CurrentEpisode, save.TotalEpisodesTries, save.EpisodeTries);
}

public sealed class ProgressionStatisticsSaveData : SaveComponent
{
    public override string Name => "ProgressionStatistics";

    public int CurrentEpisode { get; set; }

    public int TotalEpisodesTries { get; set; }

    /// <summary>By the number of the episode.</summary>
    public Dictionary<int, int> EpisodeTries { get; set => field = value ?? []; } = [];
}

/// <summary>Sums a run up.</summary>
public interface IEpisodeStatisticsCollector
{
    EpisodeStatistics Collect();
}

/// <summary>Is told by each run who sums it up.</summary>
public interface IEpisodeStatisticsRegistry
{
    void Register(IEpisodeStatisticsCollector collector);

    void Reset();
}

/// <summary>Tells those outside of the stage how the run goes.</summary>
public interface IEpisodeStatisticsProvider
{
    /// <summary>As it stands now, or as the last run ended; null before the first.</summary>
    EpisodeStatistics? Get();
}

internal sealed class EpisodeStatisticsProvider : IEpisodeStatisticsProvider, IEpisodeStatisticsRegistry
{
    private IEpisodeStatisticsCollector? collector;

    public void Register(IEpisodeStatisticsCollector collector) => this.collector = collector;

    public void Reset() => collector = null;

    public EpisodeStatistics? Get() => collector?.Collect();
}

/// <summary>Where energy is reported that a battle took, it says the player's which try of the episode it was.</summary>
[EventDataExtension]
public sealed class ResMoveBattleTicketSubSourceAnalyticsEventDataExtensionProvider(
    ICurrentEpisodeNumberProvider episode, IProgressionStatisticsHolder statistics) : KeyAnalyticsEventDataExtensionProvider
{
    protected override string EventKey => "res_move";

    public override Dictionary<string, object?> GetExtensionParams() =>
        new() { ["sub_source"] = statistics.GetTriesPerLevel(episode.GetCurrentEpisodeNumber()) };

    protected override bool CanProvideForInternal(IReadOnlyDictionary<string, object?> data) =>
        data.GetValueOrDefault("res_type") is "energy" && data.GetValueOrDefault("action_type") is "out";
}
