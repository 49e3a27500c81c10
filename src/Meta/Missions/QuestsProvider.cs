namespace Brightloom.Vantra.Meta.Missions;

/// <summary>The quests of one list, and the one place that pays for them.</summary>
public interface IQuestsProvider
{
    /// <summary>Any of them, or what comes with them, moved or was claimed, or there are others now.</summary>
    event Action? Updated;

    /// <summary>The player has earned a reward.</summary>
    event Action<Quest>? Completed;

    /// <summary>What can be claimed comes first, then what is nearest to its goal, and last what is done.</summary>
    IReadOnlyList<Quest> Items { get; }

    /// <summary>How often a reward was earned here since the player began.</summary>
    int TotalCompleted { get; }

    /// <summary>Something waits for the player.</summary>
    bool HasAnyItemsToClaim { get; }

    /// <summary>Gives what the quest has earned; nothing happens if that is nothing.</summary>
    void ClaimReward(Quest quest);
}

/// <inheritdoc cref="IQuestsProvider"/>
public abstract class QuestsProvider<TSave> : Saveable<TSave>, IQuestsProvider
    where TSave : SaveComponent, new()
{
    private List<Quest> quests = [];

    public event Action? Updated;

    public event Action<Quest>? Completed;

    public IReadOnlyList<Quest> Items =>
    [
        .. quests.OrderBy(quest => quest.IsClaimedAllRewards)
            .ThenByDescending(quest => quest.HasNotClaimedReward)
            .ThenByDescending(quest => (float)quest.CurrentValue / quest.TargetValue)
            .ThenBy(OrderOfEqual),
    ];

    public int TotalCompleted { get; protected set; }

    public virtual bool HasAnyItemsToClaim => quests.Exists(CanClaim);

    [Inject]
    private protected Installed<QuestKinds> Kinds { get; set; } = null!;

    [Inject]
    private IRewarder Rewarder { get; set; } = null!;

    public void ClaimReward(Quest quest)
    {
        if (!CanClaim(quest))
        {
            return;
        }

        // In one frame, so that one save has both: the quest is claimed and the player is owed the reward.
        RewardsMetadata source = SourceOf(quest);
        IReadOnlyList<Reward> rewards = quest.Rewards;
        quest.Claim();
        ScheduleSave();
        Rewarder.GiveRewards(rewards, RewardGivingOptions.Animated, source);
        OnUpdated();
    }

    protected virtual bool CanClaim(Quest quest) => quest.HasNotClaimedReward;

    protected abstract RewardsMetadata SourceOf(Quest quest);

    /// <summary>Of quests that are equally far, the one with the least is first. They stay in the order of the table if it is the same.</summary>
    protected virtual int OrderOfEqual(Quest quest) => 0;

    /// <summary>These take the place of those that there were.</summary>
    protected void Begin(IEnumerable<Quest> next)
    {
        foreach (Quest quest in quests)
        {
            quest.Moved -= OnMoved;
            Kinds.For(quest).Leave(quest);
        }

        quests = [];
        foreach (Quest quest in next)
        {
            if (Kinds.FindFor(quest) is { } kind)
            {
                quests.Add(quest);
                quest.Moved += OnMoved;
                kind.Follow(quest);
            }
            else
            {
                Log.Error($"The quest \"{quest.Id}\" is of a kind that there isn't, \"{quest.Config.Type}\". {nameof(QuestKinds)} has them all.");
            }
        }

        ScheduleSave();
        OnUpdated();
    }

    protected void OnUpdated() => Updated.Raise();

    /// <summary>A quest has earned a reward.</summary>
    protected virtual void OnCompleted() => TotalCompleted++;

    private void OnMoved(Quest quest, bool hasEarned)
    {
        ScheduleSave();
        if (hasEarned)
        {
            OnCompleted();
            Completed.Raise(quest);
        }

        OnUpdated();
    }
}
