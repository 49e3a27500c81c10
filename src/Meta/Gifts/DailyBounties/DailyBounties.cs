using System.Globalization;
using Brightloom.Framework.Connectivity;
using Brightloom.Framework.RefreshTime;
using Brightloom.Vantra.Meta.Features;
using Brightloom.Vantra.Meta.Rewards.Pending;

namespace Brightloom.Vantra.Meta.Gifts.DailyBounties;

/// <summary>
/// The week's calendar: each day on which the player comes opens the next of its seven doors, and every second one fills a
/// tin besides. Nothing lapses, however long the player stays away.
/// </summary>
public interface IDailyBounties
{
    bool HasRewardsToClaim { get; }

    /// <summary>Behind the doors; the tins don't count.</summary>
    bool HasDailyRewardsToClaim { get; }

    /// <summary>The seven doors.</summary>
    IReadOnlyList<Gift> GetWeekBountiesState();

    DailyChestsState GetDailyChestsState();

    /// <summary>Gives what is behind all open doors, one after the other.</summary>
    Task ClaimWeekRewards();

    /// <summary>Nothing happens while the tin of this day isn't full.</summary>
    Task ClaimChest(int day);
}

/// <param name="CurrentDay">How many days were counted since the first start.</param>
/// <param name="UnclaimedDays">Of the full tins, the oldest first.</param>
public sealed record DailyChestsState(int CurrentDay, IReadOnlyList<int> UnclaimedDays);

public interface IDailyBountiesEventsEmitter
{
    /// <summary>True when there is something new to claim, false when there is nothing left.</summary>
    event Action<bool>? DailyBountiesAvailabilityChanged;
}

/// <inheritdoc cref="IDailyBounties"/>
[Saveable(typeof(IDailyBounties), typeof(IDailyBountiesEventsEmitter))]
internal sealed class DailyBountiesHandler(
    IRefreshTime refreshTime,
    IRefreshTimeScheduler refreshes,
    IConnectivityChecker connectivity,
    IDailyBountiesConfig week,
    IDailyChestsConfig chests,
    IRewarder rewarder) : Saveable<DailyBountiesSaveData>, IDailyBounties, IDailyBountiesEventsEmitter
{
    private const int DaysOfWeek = 7;
    private readonly SeenDays days = new(refreshTime);

    /// <summary>Counted from 0; -1 when none of this week is.</summary>
    private int lastClaimedDay;
    private int pendingDays;
    private int totalDay;
    private List<int> unclaimedChests = [];

    public event Action<bool>? DailyBountiesAvailabilityChanged;

    public bool HasRewardsToClaim => HasDailyRewardsToClaim || unclaimedChests.Count > 0;

    public bool HasDailyRewardsToClaim => pendingDays > 0 && lastClaimedDay < DaysOfWeek - 1;

    public IReadOnlyList<Gift> GetWeekBountiesState() => [.. week.GetWeekRewards().Select((rewards, index) => new Gift(
        index + 1,
        rewards,
        index <= lastClaimedDay ? GiftStatus.Claimed
        : index <= lastClaimedDay + pendingDays ? GiftStatus.ReadyToClaim
        : GiftStatus.Closed))];

    public DailyChestsState GetDailyChestsState() => new(totalDay, [.. unclaimedChests]);

    public Task ClaimWeekRewards()
    {
        Gift[] open = [.. GetWeekBountiesState().Where(gift => gift.Status == GiftStatus.ReadyToClaim)];
        if (open.Length == 0)
        {
            return Task.CompletedTask;
        }

        lastClaimedDay = open[^1].Day - 1;
        pendingDays = 0;

        // From now on they are the player's, even if the game ends before the last one is shown.
        var owed = new Dictionary<Gift, PendingRewardsPack>();
        foreach (Gift gift in open)
        {
            owed[gift] = rewarder.RegisterPendingRewards(gift.Rewards, MetadataOf("daily_rewards", gift.Day));
            owed[gift].IsReserved = true;
        }

        SaveClaim();
        return Give(owed);
    }

    public Task ClaimChest(int day)
    {
        if (!unclaimedChests.Remove(day))
        {
            return Task.CompletedTask;
        }

        SaveClaim();
        return rewarder.GiveReward(chests.GetChestReward(day), RewardGivingOptions.FullScreen, MetadataOf("cum_daily_rewards", day)).WhenRewardsPresented();
    }

    public override Task Start()
    {
        refreshes.ExecuteOnRefresh(CountDay, Priority.Low);
        connectivity.ConnectivityChanged += _ => CountDay();
        CountDay();
        return Task.CompletedTask;
    }

    protected override DailyBountiesSaveData PrepareInitialSave() => new() { LastTrackedDay = refreshTime.CurrentDay };

    protected override DailyBountiesSaveData Serialize() => new()
    {
        LastClaimedDay = lastClaimedDay,
        LastTrackedDay = days.Last,
        PendingDays = pendingDays,
        TotalDay = totalDay,
        UnclaimedChests = unclaimedChests,
    };

    protected override void Deserialize(DailyBountiesSaveData save, DateTime lastSaveTime)
    {
        days.Last = save.LastTrackedDay;
        lastClaimedDay = Math.Clamp(save.LastClaimedDay, -1, DaysOfWeek - 1);
        pendingDays = Math.Clamp(save.PendingDays, 0, DaysOfWeek);
        totalDay = Math.Max(1, save.TotalDay);
        unclaimedChests = [.. save.UnclaimedChests.Where(day => day > 0)];
    }

    private static RewardsMetadata MetadataOf(string source, int day) =>
        new() { Source = source, SubSource = day.ToString(CultureInfo.InvariantCulture) };

    /// <summary>However long the player was away, one day: the next door waits for them. Without a connection nobody knows the day.</summary>
    private void CountDay()
    {
        if (!connectivity.IsConnected() || days.Count() <= 0)
        {
            return;
        }

        totalDay++;
        if (totalDay % 2 == 0)
        {
            unclaimedChests.Add(totalDay);
        }

        if (pendingDays < DaysOfWeek)
        {
            if (lastClaimedDay == DaysOfWeek - 1)
            {
                lastClaimedDay = -1;
            }

            pendingDays++;
        }

        ScheduleSave();
        DailyBountiesAvailabilityChanged.Raise(true);
    }

    private async Task Give(Dictionary<Gift, PendingRewardsPack> owed)
    {
        foreach ((Gift gift, PendingRewardsPack rewards) in owed)
        {
            await rewarder.GivePendingRewards(rewards, RewardGivingOptions.FullScreen, MetadataOf("daily_rewards", gift.Day)).WhenRewardsPresented();
        }
    }

    private void SaveClaim()
    {
        ScheduleSave();
        if (!HasRewardsToClaim)
        {
            DailyBountiesAvailabilityChanged.Raise(false);
        }
    }
}

public sealed class DailyBountiesSaveData : SaveComponent
{
    public override string Name => "DailyBounties";

    /// <summary>Counted from 0; -1 when none of this week is claimed.</summary>
    public int LastClaimedDay { get; set; } = -1;

    /// <summary>The last game day that was counted.</summary>
    public int LastTrackedDay { get; set; }

    /// <summary>Open and not claimed.</summary>
    public int PendingDays { get; set; } = 1;

    /// <summary>All that were counted since the first start.</summary>
    public int TotalDay { get; set; } = 1;

    /// <summary>The days of the full tins.</summary>
    public List<int> UnclaimedChests { get; set; } = [];
}

[MetaFeature]
public sealed class DailyBountiesMetaFeature : MetaFeatureByEpisodeWithAttempt
{
    public override string Id => "daily_bounties";

    public override int UnlockInEpisode => 3;

    protected override int AttemptInEpisode => 1;
}
