using Brightloom.Engine.Frame;
using Brightloom.Framework.Time;
using Brightloom.Vantra.Meta.Experience;

namespace Brightloom.Vantra.Meta.Watch;

/// <inheritdoc cref="IWatch"/>
[Saveable(typeof(IWatch), typeof(IWatchConfigurator), typeof(IWatchEventsEmitter))]
public sealed class WatchHandler(
    ITimeProvider time,
    IScheduler scheduler,
    IWatchParamsConfig times,
    IWatchConfig incomes,
    ICurrentEpisodeProvider episodes,
    IRewarder rewarder) : Saveable<WatchSaveData>, IWatch, IWatchConfigurator, IWatchEventsEmitter
{
    private ScheduledAction? capping;

    public event Action? WatchCollected;

    public event Action? WatchCapped;

    /// <summary>Never in the future: a clock that was set right again must not keep the player waiting for the time it showed.</summary>
    public DateTime LastCollection
    {
        get => field = field < time.CurrentTime ? field : time.CurrentTime;
        private set;
    }

    public DateTime NextCollectionTime => LastCollection.AddMinutes(times.MinWatchTimeMinutes);

    public DateTime CapTime => LastCollection.AddHours(times.MaxWatchTimeHours);

    public bool IsMaxCapped => time.CurrentTime >= CapTime;

    public List<Reward> GetPendingRewards()
    {
        long minutes = CountPaidMinutes();
        int episode = episodes.LastOpenedEpisode.Number;
        return minutes == 0 ? [] :
        [
            new CurrencyPackReward(new CurrencyPackSummary(CurrencyExt.Of<SoftCurrency>(Earn(minutes, incomes.GetGoldIncomePerMinute(episode))))),
            new ExperienceReward(Earn(minutes, incomes.GetExpIncomePerMinute(episode))),
        ];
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
        Handlers.Raise(WatchCollected, "Collecting the watch's earnings");
    }

    public void SetWatchTime(TimeSpan duration) => LastCollection = time.CurrentTime - duration;

    public override Task Start()
    {
        ScheduleCapEvent();
        return Task.CompletedTask;
    }

    protected override WatchSaveData PrepareInitialSave() => new() { LastCollectionTime = time.CurrentTime };

    protected override WatchSaveData Serialize() => new() { LastCollectionTime = LastCollection };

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
        capping = IsMaxCapped ? null : scheduler.ScheduleTo(CapTime, () => WatchCapped?.Invoke());
    }
}
