using System.Globalization;
using Brightloom.Framework.Connectivity;
using Brightloom.Framework.RefreshTime;
using Brightloom.Framework.Time;
using Brightloom.Vantra.Meta.Features;

namespace Brightloom.Vantra.Meta.Gifts.RookieLogin;

/// <summary>
/// Seven gifts for a newcomer's first seven days. Each day opens its own; the gift of a day on which the player doesn't
/// come is gone, and after the seventh day all are.
/// </summary>
public interface IRookieLoginGifts
{
    /// <summary>The seven days begin now, if they haven't yet.</summary>
    void RecordStart();

    bool HasRewardsToClaim { get; }

    IReadOnlyList<Gift> GetRookieLoginState();

    /// <summary>Nothing happens while the gift of this day can't be had.</summary>
    Task ClaimRewards(int day);

    /// <summary>Of the seven; 0 before they begin.</summary>
    int CurrentDay { get; }

    /// <summary>What is left of the seven days.</summary>
    TimeSpan EndPeriod { get; }

    bool IsEnded { get; }
}

public interface IRookieLoginGiftsEventsEmitter
{
    /// <summary>A day has begun, or a gift was taken.</summary>
    event Action? RookieLoginGiftsAvailabilityChanged;

    event Action? RookieLoginEnded;
}

/// <inheritdoc cref="IRookieLoginGifts"/>
[Saveable(typeof(IRookieLoginGifts), typeof(IRookieLoginGiftsEventsEmitter))]
internal sealed class RookieLoginGiftsHandler(
    IRefreshTime refreshTime,
    IRefreshTimeScheduler refreshes,
    ITimeProvider time,
    IScheduler scheduler,
    IConnectivityChecker connectivity,
    IRookieLoginGiftsConfig config,
    IRewarder rewarder) : Saveable<RookieLoginGiftsSaveData>, IRookieLoginGifts, IRookieLoginGiftsEventsEmitter
{
    private const int Days = 7;
    private readonly SeenDays days = new(refreshTime);
    private bool isStarted;
    private DateTime startDate;
    private List<int> lostDays = [];
    private List<int> claimedDays = [];

    public event Action? RookieLoginGiftsAvailabilityChanged;

    public event Action? RookieLoginEnded;

    public int CurrentDay { get; private set; }

    public TimeSpan EndPeriod => (IsStartKnown ? startDate.AddDays(Days) : refreshTime.LastRefreshTime.AddDays(Days + 1 - CurrentDay)) - time.CurrentTime;

    public bool IsEnded => isStarted && EndPeriod < TimeSpan.Zero;

    public bool HasRewardsToClaim => !IsEnded && GetRookieLoginState().Any(gift => gift.Status == GiftStatus.ReadyToClaim);

    /// <summary>Not when the clock has been set back since: either it is wrong now, or it was wrong then.</summary>
    private bool IsStartKnown => startDate <= time.CurrentTime;

    public void RecordStart()
    {
        // A device that has forgotten the date will know it again one day, and the seven days would be over at once.
        if (!isStarted && time.KnowsDate)
        {
            isStarted = true;
            startDate = time.CurrentTime;
            days.Last = refreshTime.CurrentDay;
            ScheduleEnd();
            OpenUntil(1);
        }
    }

    public IReadOnlyList<Gift> GetRookieLoginState() => [.. Enumerable.Range(1, Days).Select(day => new Gift(
        day,
        config.GetRewardsOf(day),
        claimedDays.Contains(day) ? GiftStatus.Claimed
        : lostDays.Contains(day) || day > CurrentDay ? GiftStatus.Closed
        : GiftStatus.ReadyToClaim))];

    public Task ClaimRewards(int day)
    {
        Gift? gift = IsEnded ? null : GetRookieLoginState().FirstOrDefault(gift => gift.Day == day && gift.Status == GiftStatus.ReadyToClaim);
        if (gift is null)
        {
            return Task.CompletedTask;
        }

        claimedDays.Add(day);
        ScheduleSave();
        RookieLoginGiftsAvailabilityChanged.Raise();
        return rewarder.GiveRewards(gift.Rewards, RewardGivingOptions.FullScreen, new RewardsMetadata
        {
            Source = "freshman_freebies",
            SubSource = day.ToString(CultureInfo.InvariantCulture),
        }).WhenRewardsPresented();
    }

    public override Task Start()
    {
        refreshes.ExecuteOnRefresh(CountDays, Priority.Low);
        connectivity.ConnectivityChanged += _ => CountDays();
        CountDays();
        ScheduleEnd();
        return Task.CompletedTask;
    }

    protected override RookieLoginGiftsSaveData Serialize() => new()
    {
        LastTrackedDay = days.Last,
        IsStarted = isStarted,
        StartDate = startDate,
        TotalDay = CurrentDay,
        LostDays = lostDays,
        ClaimedDays = claimedDays,
    };

    protected override void Deserialize(RookieLoginGiftsSaveData save, DateTime lastSaveTime)
    {
        days.Last = save.LastTrackedDay;
        isStarted = save.IsStarted;
        startDate = save.StartDate;
        CurrentDay = save.TotalDay;
        lostDays = save.LostDays;
        claimedDays = save.ClaimedDays;
    }

    /// <summary>Without a connection nobody knows the day.</summary>
    private void CountDays()
    {
        if (!isStarted || IsEnded || !connectivity.IsConnected())
        {
            return;
        }

        // As long as the start isn't known each day on which the player comes opens the next gift, and none is missed.
        bool isNewDay = days.Count() > 0;
        int today = IsStartKnown ? 1 + (int)Math.Ceiling((refreshTime.LastRefreshTime - startDate).TotalDays)
            : isNewDay ? CurrentDay + 1
            : CurrentDay;
        if (today > CurrentDay)
        {
            OpenUntil(today);
        }
    }

    private void OpenUntil(int today)
    {
        lostDays.AddRange(Enumerable.Range(CurrentDay + 1, today - CurrentDay - 1).TakeWhile(day => day <= Days));
        CurrentDay = today;
        ScheduleSave();
        RookieLoginGiftsAvailabilityChanged.Raise();
    }

    private void ScheduleEnd()
    {
        if (isStarted && !IsEnded)
        {
            // Looked at each day, as the clock may be set right meanwhile.
            TimeSpan wait = EndPeriod < TimeSpan.FromDays(1) ? EndPeriod : TimeSpan.FromDays(1);
            scheduler.ScheduleIn(wait + TimeSpan.FromSeconds(1), AnnounceEnd);
        }
    }

    private void AnnounceEnd()
    {
        if (IsEnded)
        {
            RookieLoginEnded.Raise();
        }
        else
        {
            ScheduleEnd();
        }
    }
}

public sealed class RookieLoginGiftsSaveData : SaveComponent
{
    public override string Name => "RookieLoginGifts";

    /// <summary>The last game day that was counted.</summary>
    public int LastTrackedDay { get; set; }

    public bool IsStarted { get; set; }

    /// <summary>In UTC.</summary>
    public DateTime StartDate { get; set; }

    /// <summary>Of the seven days, those that have come.</summary>
    public int TotalDay { get; set; }

    /// <summary>Those on which the player didn't come.</summary>
    public List<int> LostDays { get; set; } = [];

    public List<int> ClaimedDays { get; set; } = [];
}

/// <summary>The gifts, each in its own row.</summary>
[Config("rookie_login", typeof(RookieLoginGiftsConfig))]
public interface IRookieLoginGiftsConfig
{
    IReadOnlyList<Reward> GetRewardsOf(int day);
}

/// <inheritdoc cref="IRookieLoginGiftsConfig"/>
public sealed class RookieLoginGiftsConfig(IRewardConfigFactory rewardConfigs)
    : CsvConfigFile<RookieLoginGiftsConfig.Record>, IRookieLoginGiftsConfig
{
    private readonly Dictionary<int, Reward[]> rewards = [];

    public IReadOnlyList<Reward> GetRewardsOf(int day) => rewards[day];

    protected override void ProcessInternal(Record record) =>
        rewards[record.Day] = [.. rewardConfigs.GetFromArgsList(record.Rewards).Select(config => config.CreateReward())];

    public sealed class Record : ICsvRecord
    {
        public int Day { get; set; }

        /// <summary>Three cells for each: its kind, which one, and how many.</summary>
        public List<string> Rewards { get; set; } = [];
    }
}

/// <summary>Gone again when the seven days are over.</summary>
[MetaFeature]
internal sealed class RookieLoginGiftsMetaFeature : MetaFeatureByEpisode
{
    private readonly IRookieLoginGifts gifts;

    public RookieLoginGiftsMetaFeature(IRookieLoginGifts gifts, IRookieLoginGiftsEventsEmitter events, IMetaFeaturesEventInvoker features)
    {
        this.gifts = gifts;
        events.RookieLoginEnded += () => features.InvokeRefresh(Id);
    }

    public override string Id => "rookie_login";

    public override int UnlockInEpisode => 2;

    protected override bool IsUnlockedInternal => base.IsUnlockedInternal && !gifts.IsEnded;
}
