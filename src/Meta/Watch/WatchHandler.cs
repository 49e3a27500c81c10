using Brightloom.Framework.Time;
using Brightloom.Vantra.Meta.Equipment.Rewards;
using Brightloom.Vantra.Meta.Experience;
using Brightloom.Vantra.Meta.Features;

namespace Brightloom.Vantra.Meta.Watch;

/// <summary>The town's night watch: earns for the player while they are away.</summary>
public interface IWatch
{
    DateTime LastCollection { get; }

    /// <summary>From then on there is something to collect.</summary>
    DateTime NextCollectionTime { get; }

    /// <summary>From then on nothing more is earned.</summary>
    DateTime CapTime { get; }

    bool IsMaxCapped { get; }

    /// <summary>What has been earned since the last collection.</summary>
    List<Reward> GetPendingRewards();

    bool CanCollect();

    /// <summary>Gives what has been earned, and the watch begins anew. Nothing happens while there is nothing to collect.</summary>
    void Collect();
}

/// <summary>For those who show the player what the watch is.</summary>
public interface IWatchConfigurator
{
    /// <summary>The watch has lasted this long. It is no reason to save: a new start of the game may have forgotten it.</summary>
    void SetWatchTime(TimeSpan duration);
}

public interface IWatchEventsEmitter
{
    event Action? WatchCollected;

    /// <summary>Nothing more is earned until the player collects.</summary>
    event Action? WatchCapped;
}

/// <inheritdoc cref="IWatch"/>
[Saveable(typeof(IWatch), typeof(IWatchConfigurator), typeof(IWatchEventsEmitter))]
public sealed class WatchHandler(
    IValidatedTimeProvider time,
    IScheduler scheduler,
    IWatchParamsConfig times,
    IWatchConfig incomes,
    ICurrentEpisodeProvider episodes,
    IRewarder rewarder) : Saveable<WatchSaveData>, IWatch, IWatchConfigurator, IWatchEventsEmitter
{
    private ScheduledAction? capping;
    private DateTime lastCollection;

    public event Action? WatchCollected;

    public event Action? WatchCapped;

    /// <summary>Never in the future: a clock that was set right again must not keep the player waiting for the time it showed.</summary>
    public DateTime LastCollection
    {
        get
        {
            DateTime now = time.CurrentTime;
            if (lastCollection > now && time.IsValidated)
            {
                lastCollection = now;
            }

            // As long as nobody vouches for the clock it may be the wrong one, and what is saved the right one.
            return lastCollection < now ? lastCollection : now;
        }

        private set => lastCollection = value;
    }

    public DateTime NextCollectionTime => LastCollection.AddMinutes(times.MinWatchTimeMinutes);

    public DateTime CapTime => LastCollection.AddHours(times.MaxWatchTimeHours);

    public bool IsMaxCapped => time.CurrentTime >= CapTime;

    public List<Reward> GetPendingRewards()
    {
        long minutes = CountPaidMinutes();
        int episode = episodes.LastOpenedEpisode.Number;
        if (minutes == 0)
        {
            return [];
        }

        List<Reward> rewards =
        [
            new CurrencyPackReward(new CurrencyPackSummary(CurrencyExt.Of<SoftCurrency>(Earn(minutes, incomes.GetGoldIncomePerMinute(episode))))),
            new ExperienceReward(Earn(minutes, incomes.GetExpIncomePerMinute(episode))),
        ];
        if ((int)(minutes * incomes.GetDraftsIncomePerMin(episode)) is > 0 and int drafts)
        {
            rewards.Add(new RandomDraftsReward(drafts));
        }

        if ((int)(minutes * incomes.GetEquipIncomePerMin(episode)) is > 0 and int items)
        {
            rewards.Add(new RandomEquipmentsReward(items));
        }

        return rewards;
    }

    public bool CanCollect() => time.CurrentTime > NextCollectionTime;

    public void Collect()
    {
        if (!CanCollect())
        {
            return;
        }

        rewarder.GiveRewards(GetPendingRewards(), RewardGivingOptions.FullScreen, new RewardsMetadata { Source = "watch_earnings", SubSource = "time" });
        LastCollection = time.CurrentTime;
        ScheduleCapEvent();
        ScheduleSave();
        WatchCollected.Raise();
    }

    public void SetWatchTime(TimeSpan duration) => LastCollection = time.CurrentTime - duration;

    public override Task Start()
    {
        ScheduleCapEvent();
        return Task.CompletedTask;
    }

    protected override WatchSaveData PrepareInitialSave() => new() { LastCollectionTime = time.CurrentTime };

    protected override WatchSaveData Serialize() => new() { LastCollectionTime = lastCollection };

    protected override void Deserialize(WatchSaveData save, DateTime lastSaveTime) => LastCollection = save.LastCollectionTime;

    private static int Earn(long minutes, int income) => (int)Math.Min(minutes * income, int.MaxValue);

    /// <summary>Whole steps only, and none after the watch is over.</summary>
    private long CountPaidMinutes()
    {
        TimeSpan most = TimeSpan.FromHours(times.MaxWatchTimeHours);
        TimeSpan passed = time.CurrentTime - LastCollection;
        long minutes = (long)(passed < most ? passed : most).TotalMinutes;
        return minutes - (minutes % Math.Max(1, times.MinWatchTimeMinutes));
    }

    private void ScheduleCapEvent()
    {
        capping?.Cancel();
        capping = IsMaxCapped ? null : scheduler.ScheduleTo(CapTime, AnnounceCap);
    }

    private void AnnounceCap()
    {
        if (IsMaxCapped)
        {
            WatchCapped.Raise();
        }
        else
        {
            // The clock was set right meanwhile.
            ScheduleCapEvent();
        }
    }
}

public sealed class WatchSaveData : SaveComponent
{
    public override string Name => "Watch";

    /// <summary>In UTC.</summary>
    public DateTime LastCollectionTime { get; set; }
}

/// <summary>Only hides the watch from new players: it earns for them from the first start on.</summary>
[MetaFeature]
public sealed class WatchMetaFeature : MetaFeatureByEpisodeWithAttempt
{
    public override string Id => "watch";

    public override int UnlockInEpisode => 2;

    protected override int AttemptInEpisode => 1;
}
