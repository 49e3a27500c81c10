namespace Brightloom.Vantra.Meta.Missions;

/// <summary>Opens the chests that stand along the way of the points.</summary>
public interface IMissionChestHandler
{
    /// <summary>One was opened, or all are shut again.</summary>
    event Action? ChestsChanged;

    /// <summary>In the order of the table.</summary>
    IReadOnlyList<MissionChest> Chests { get; }

    /// <summary>Nothing happens unless the chest is <see cref="MissionChestStatus.ReadyToClaim"/>.</summary>
    void ClaimChest(MissionChest chest);

    /// <summary>The next day or week begins.</summary>
    void Reset();
}

/// <summary>A chest as it is now; its points are what it is known by.</summary>
public sealed record MissionChest(int PointsNeeded, IReadOnlyList<Reward> Rewards, MissionChestStatus Status);

public enum MissionChestStatus
{
    Closed = 0,
    ReadyToClaim = 1,
    Claimed = 2,
}

/// <inheritdoc cref="IMissionChestHandler"/>
/// <param name="eventId">Where its rewards come from, in reports.</param>
public abstract class MissionsChestHandler<TSave>(string eventId, IMissionsChestsConfig config, IMissionPointsHolder points)
    : Saveable<TSave>, IMissionChestHandler
    where TSave : MissionsChestsSaveData, new()
{
    private List<int> claimed = [];

    public event Action? ChestsChanged;

    public IReadOnlyList<MissionChest> Chests => [.. config.Values.Select(Look)];

    [Inject]
    private IRewarder Rewarder { get; set; } = null!;

    [Inject]
    private IRewardConfigFactory RewardConfigs { get; set; } = null!;

    public void ClaimChest(MissionChest chest)
    {
        int index = config.Values.FindIndex(row => row.MissionPoints == chest.PointsNeeded);
        if (index < 0 || Look(config.Values[index]).Status != MissionChestStatus.ReadyToClaim)
        {
            return;
        }

        // In one frame, so that one save has both: the chest is open and the player is owed what was in it.
        claimed.Add(chest.PointsNeeded);
        ScheduleSave();
        Rewarder.GiveRewards(chest.Rewards, RewardGivingOptions.FullScreen, new RewardsMetadata { Source = eventId, SubSource = $"{index + 1}" });
        ChestsChanged.Raise();
    }

    public void Reset()
    {
        claimed = [];
        ScheduleSave();
        ChestsChanged.Raise();
    }

    protected override TSave Serialize() => new() { ClaimedChests = claimed };

    protected override void Deserialize(TSave save, DateTime lastSaveTime) => claimed = save.ClaimedChests;

    private MissionChest Look(MissionChestRecord row) => new(
        row.MissionPoints,
        [.. RewardConfigs.GetFromArgsList(row.Rewards).Select(reward => reward.CreateReward())],
        claimed.Contains(row.MissionPoints) ? MissionChestStatus.Claimed
            : points.Current >= row.MissionPoints ? MissionChestStatus.ReadyToClaim
            : MissionChestStatus.Closed);
}

public abstract class MissionsChestsSaveData : SaveComponent
{
    /// <summary>The points of those that are open.</summary>
    public List<int> ClaimedChests { get; set => field = value ?? []; } = [];
}

/// <summary>The chests for the missions of one kind, from the nearest to the farthest.</summary>
public interface IMissionsChestsConfig
{
    List<MissionChestRecord> Values { get; }
}

public sealed class MissionChestRecord : ICsvRecord
{
    /// <summary>As many open it.</summary>
    public int MissionPoints { get; set; }

    /// <summary>Of each reward its type, its subtype and its amount.</summary>
    public List<string> Rewards { get; set; } = [];
}
