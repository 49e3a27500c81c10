/*
 * Reports two milestones, an attack value reached and an episode won, with thresholds from the
 * configuration. The router listens to stat and run events, asks the data holder whether a
 * milestone is already reported, tracks it and then marks it. The holder saves both marks, so
 * later sessions don't report again. StatsUpdating has to come before StatsUpdated, because the
 * first records the attack that the second compares with.
 */
using Brightloom.Framework.Analytics;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Meta.Progression;
using Keystave.Configuration;
using Keystave.Saves;

namespace Brightloom.Vantra.Analytics;

/// <summary>Milestones that each player reaches once.</summary>
public static class MarketingEvents
{
    public sealed class AttackLevelReached(int value) : AnalyticalEvent
    {
        public override string Id => $"mrkt_reach_atk_{value}";
    }

    public sealed class EpisodeWon(int episode) : AnalyticalEvent
    {
        public override string Id => $"mrkt_win_epi_lvl_{episode}";
    }
}

/// <summary>Reports the first win of an episode, and the moment in which the hero becomes as strong as the configuration says.</summary>
[AnalyticsEventRouter]
public sealed class MarketingEventsEventRouter : BaseAnalyticsEventRouter
{
    /// <summary>
    /// Attack at the latest StatsUpdating; 0 before the first.
    /// </summary>
    private int previousAttack;

    public MarketingEventsEventRouter(IProgressionEventsEmitter run, IPlayerStatsGetter player, IMarketingEventsDataHolder reported)
    {
        player.StatsUpdating += () => previousAttack = player.Attack;
        player.StatsUpdated += () => Report(() =>
        {
            // Only crossing the threshold counts. With 100 configured, going from 90 to 105
            // reports, but going from 100 to 120 doesn't.
            if (!reported.IsLevelReachedTracked() && previousAttack < Config.AttackToTrack && player.Attack >= Config.AttackToTrack)
            {
                Analytics.Track(new MarketingEvents.AttackLevelReached(Config.AttackToTrack));
                // Marked after tracking, so if Track throws, the milestone stays unmarked.
                reported.TrackLevelReached();
            }
        });
        run.EpisodeEnded += reason => Report(() =>
        {
            // Stage and episode are read only for a win that isn't reported yet. The number must
            // match exactly: with 5 configured, winning episode 6 reports nothing.
            if (!reported.IsEpisodeWonTracked()
                && reason == StageEndReason.Win
                && StageSelector.Stage!.Mode is DefaultMode
                && EpisodeNumberProvider.GetCurrentEpisodeNumber() == Config.EpisodeToTrack)
            {
                Analytics.Track(new MarketingEvents.EpisodeWon(Config.EpisodeToTrack));
                reported.TrackEpisodeWon();
            }
        });
    }

    [Inject]
    private ICurrentEpisodeNumberProvider EpisodeNumberProvider { get; set; } = null!;

    [Inject]
    private IStageSelector StageSelector { get; set; } = null!;

    [Inject]
    private IMarketingEventsConfig Config { get; set; } = null!;
}

[Config("marketing", typeof(MarketingEventsConfig))]
public interface IMarketingEventsConfig
{
    int EpisodeToTrack { get; }

    /// <summary>
    /// The threshold also becomes part of the event's id: 100 gives "mrkt_reach_atk_100".
    /// </summary>
    int AttackToTrack { get; }
}

public sealed class MarketingEventsConfig : ConfigFile, IMarketingEventsConfig
{
    public int EpisodeToTrack { get; set; }

    public int AttackToTrack { get; set; }
}

/// <summary>Remembers which milestones were reported.</summary>
public interface IMarketingEventsDataHolder
{
    bool IsLevelReachedTracked();

    bool IsEpisodeWonTracked();

    void TrackLevelReached();

    void TrackEpisodeWon();
}

/// <inheritdoc cref="IMarketingEventsDataHolder"/>
[Saveable(typeof(IMarketingEventsDataHolder))]
public sealed class MarketingEventsDataHolder : Saveable<MarketingEventsSaveData>, IMarketingEventsDataHolder
{
    private bool levelReached;
    private bool episodeWon;

    public bool IsLevelReachedTracked() => levelReached;

    public bool IsEpisodeWonTracked() => episodeWon;

    public void TrackLevelReached()
    {
        levelReached = true;
        // The mark in memory already stops a repeat in this session; the save is for later ones.
        ScheduleSave();
    }

    public void TrackEpisodeWon()
    {
        episodeWon = true;
        ScheduleSave();
    }

    /// <summary>
    /// Has to match Deserialize: a mark missing from either would be lost on loading, and its
    /// milestone could be reported again.
    /// </summary>
    protected override MarketingEventsSaveData Serialize() => new() { LevelReachedTracked = levelReached, EpisodeWonTracked = episodeWon };

    protected override void Deserialize(MarketingEventsSaveData save, DateTime lastSaveTime) =>
        (levelReached, episodeWon) = (save.LevelReachedTracked, save.EpisodeWonTracked);
}

public sealed class MarketingEventsSaveData : SaveComponent
{
    public override string Name => "MarketingTracks";

    public bool LevelReachedTracked { get; set; }

    public bool EpisodeWonTracked { get; set; }
}
