namespace Brightloom.Vantra.Meta.Rewards.Pending;

/// <summary>Remembers in the save what the player is owed and doesn't have yet.</summary>
public interface IPendingRewardsKeeper
{
    bool HasAnyRewards();

    bool HasReward(Reward reward);

    /// <summary>Nobody has begun to give it.</summary>
    bool IsWaiting(PendingRewardsPack pack);

    PendingRewardsPack Register(IEnumerable<Reward> rewards, IRewardsMetadata metadata);

    /// <summary>It wasn't earned after all.</summary>
    void Withdraw(PendingRewardsPack pack);

    /// <summary>A grant begins: what it really gives takes the place of what was owed.</summary>
    /// <param name="owed">Null for what nobody had registered.</param>
    void RegisterOrReplace(PendingRewardsPack? owed, IEnumerable<Reward> rewardsToGive, IRewardsMetadata metadata);

    /// <summary>The player has it.</summary>
    void Remove(Reward reward);
}

/// <summary>
/// Knows what the player is owed and nobody is granting or about to. Nothing leaves the list by being read: give a pack with
/// <see cref="IRewarder.GivePendingRewards"/>.
/// </summary>
public interface IPendingRewardsProvider
{
    bool HasPendingRewards { get; }

    /// <summary>In the order in which they were earned; later changes don't show in the list.</summary>
    IReadOnlyList<PendingRewardsPack> GetPendingRewards();
}

public static class PendingRewardsExtensions
{
    /// <summary>One grant after the other, in the lobby.</summary>
    public static async Task GiveAllPending(this IRewarder rewarder, IPendingRewardsProvider provider)
    {
        foreach (PendingRewardsPack pack in provider.GetPendingRewards())
        {
            await rewarder.GivePendingRewards(pack, RewardGivingOptions.FullScreen, pack.Metadata).WhenRewardsPresented();
        }
    }
}

/// <summary>What the player is owed of one grant.</summary>
public sealed class PendingRewardsPack(IEnumerable<Reward> rewards, IRewardsMetadata metadata)
{
    private readonly List<Reward> rewards = [.. rewards];

    public IReadOnlyList<Reward> Rewards => rewards;

    public IRewardsMetadata Metadata { get; } = metadata;

    /// <summary>Somebody is about to give it in this run of the game, and the lobby leaves it alone.</summary>
    public bool IsReserved { get; set; }

    internal bool Remove(Reward reward) => rewards.Remove(reward);
}

/// <inheritdoc cref="IPendingRewardsKeeper"/>
[Saveable(typeof(IPendingRewardsKeeper), typeof(IPendingRewardsProvider))]
internal sealed class PendingRewardsKeeper : Saveable<PendingRewardsSaveData>, IPendingRewardsKeeper, IPendingRewardsProvider
{
    private const string RestoreSource = "restore";

    private readonly List<PendingRewardsPack> waiting = [];

    /// <summary>
    /// Grants that are on their way to the player. In the save they are like the others; in this run nobody may grant them
    /// a second time.
    /// </summary>
    private readonly List<PendingRewardsPack> underWay = [];

    /// <summary>What this build can't give.</summary>
    private readonly List<PendingRewardsPackSaveData> unknown = [];

    public bool HasPendingRewards => waiting.Exists(pack => !pack.IsReserved);

    public IReadOnlyList<PendingRewardsPack> GetPendingRewards() => waiting.FindAll(pack => !pack.IsReserved);

    public bool HasAnyRewards() => waiting.Count + underWay.Count > 0;

    public bool HasReward(Reward reward) => waiting.Concat(underWay).Any(pack => pack.Rewards.Contains(reward));

    public bool IsWaiting(PendingRewardsPack pack) => waiting.Contains(pack);

    public PendingRewardsPack Register(IEnumerable<Reward> rewards, IRewardsMetadata metadata)
    {
        PendingRewardsPack pack = Owe(rewards, metadata);
        if (pack.Rewards.Count > 0)
        {
            waiting.Add(pack);
            ScheduleSave();
        }

        return pack;
    }

    public void Withdraw(PendingRewardsPack pack)
    {
        waiting.Remove(pack);
        ScheduleSave();
    }

    public void RegisterOrReplace(PendingRewardsPack? owed, IEnumerable<Reward> rewardsToGive, IRewardsMetadata metadata)
    {
        if (owed is not null)
        {
            waiting.Remove(owed);
        }

        PendingRewardsPack pack = Owe(rewardsToGive, metadata);
        if (pack.Rewards.Count > 0)
        {
            underWay.Add(pack);
        }

        ScheduleSave();
    }

    public void Remove(Reward reward)
    {
        if (underWay.Find(pack => pack.Remove(reward)) is not { } holder)
        {
            return;
        }

        if (holder.Rewards.Count == 0)
        {
            underWay.Remove(holder);
        }

        ScheduleSave();
    }

    protected override PendingRewardsSaveData Serialize() => new()
    {
        Rewards =
        [
            .. waiting.Concat(underWay).Select(pack => new PendingRewardsPackSaveData
            {
                Rewards = [.. pack.Rewards.Select(reward => reward.CreateConfig())],
                Metadata = pack.Metadata,
            }),
            .. unknown,
        ],
    };

    protected override void Deserialize(PendingRewardsSaveData save, DateTime lastSaveTime)
    {
        foreach (PendingRewardsPackSaveData saved in save.Rewards)
        {
            var rewards = new List<Reward>();
            var rest = new List<RewardConfig>();
            foreach (RewardConfig config in saved.Rewards)
            {
                try
                {
                    rewards.Add(config.CreateReward());
                }
                catch (Exception exception)
                {
                    Log.Exception(exception, "A reward that the player is owed waits for another build");
                    rest.Add(config);
                }
            }

            if (rewards.Count > 0)
            {
                waiting.Add(new PendingRewardsPack(rewards, saved.Metadata));
            }

            if (rest.Count > 0)
            {
                unknown.Add(new PendingRewardsPackSaveData { Rewards = rest, Metadata = saved.Metadata });
            }
        }
    }

    private static PendingRewardsPack Owe(IEnumerable<Reward> rewards, IRewardsMetadata metadata) => new(rewards, new RewardsMetadata
    {
        Source = RestoreSource,
        SubSource = metadata.SubSource,
        PurchasedWithRealMoney = metadata.PurchasedWithRealMoney,
    });
}
