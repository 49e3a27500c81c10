using Brightloom.Vantra.Meta.Rewards.Pending;

namespace Brightloom.Vantra.Meta.Rewards.Granting;

/// <summary>
/// Grants everything the player wins, buys or is given. A grant is in the save before it is shown, so one that is cut short
/// is paid out at a later entry into the lobby.
/// </summary>
public interface IRewarder
{
    IRewardGivingHandle GiveRewards(IEnumerable<Reward> rewards, RewardGivingOptions options, IRewardsMetadata metadata);

    IRewardGivingHandle GiveReward(Reward reward, RewardGivingOptions options, IRewardsMetadata metadata);

    /// <summary>
    /// For what is earned now and granted later: keep the pack and hand it to <see cref="GivePendingRewards"/>. What nobody
    /// grants is paid out when the player enters the lobby.
    /// </summary>
    PendingRewardsPack RegisterPendingRewards(IEnumerable<Reward> rewards, IRewardsMetadata metadata);

    /// <summary>Grants what was registered. Once somebody has begun to, it is a grant of nothing.</summary>
    IRewardGivingHandle GivePendingRewards(PendingRewardsPack owed, RewardGivingOptions options, IRewardsMetadata metadata);
}

/// <summary>Tells of every reward that has reached the player.</summary>
public interface IRewardEventsEmitter
{
    event Action<Reward, RewardGivingType, IRewardsMetadata>? RewardProcessed;
}

/// <inheritdoc cref="IRewarder"/>
[Saveable(typeof(IRewarder), typeof(IRewardEventsEmitter))]
internal sealed class Rewarder(Installed<IRewardProcessor> processors)
    : Saveable<RewarderSaveData>, IRewarder, IRewardEventsEmitter
{
    public event Action<Reward, RewardGivingType, IRewardsMetadata>? RewardProcessed;

    [Inject]
    private IReadOnlyList<IRewardsPresenter> Presenters { get; set; } = [];

    [Inject]
    private IReadOnlyList<IRewardsPreprocessor> Preprocessors { get; set; } = [];

    [Inject]
    private IPendingRewardsKeeper PendingRewardsKeeper { get; set; } = null!;

    public IRewardGivingHandle GiveReward(Reward reward, RewardGivingOptions options, IRewardsMetadata metadata) =>
        GiveRewards([reward], options, metadata);

    public IRewardGivingHandle GiveRewards(IEnumerable<Reward> rewards, RewardGivingOptions options, IRewardsMetadata metadata) =>
        Give(null, [.. rewards], options, metadata);

    public PendingRewardsPack RegisterPendingRewards(IEnumerable<Reward> rewards, IRewardsMetadata metadata) =>
        PendingRewardsKeeper.Register(rewards, metadata);

    public IRewardGivingHandle GivePendingRewards(PendingRewardsPack owed, RewardGivingOptions options, IRewardsMetadata metadata) =>
        PendingRewardsKeeper.IsWaiting(owed) ? Give(owed, [.. owed.Rewards], options, metadata) : new RewardGivingHandle([]);

    protected override RewarderSaveData Serialize() => new();

    protected override void Deserialize(RewarderSaveData save, DateTime lastSaveTime)
    {
    }

    private RewardGivingHandle Give(PendingRewardsPack? owed, List<Reward> given, RewardGivingOptions options, IRewardsMetadata metadata)
    {
        foreach (IRewardsPreprocessor preprocessor in Preprocessors)
        {
            Safely.Run(() => preprocessor.Preprocess(given), preprocessor.GetType().Name);
        }

        var handle = new RewardGivingHandle(given);
        PendingRewardsKeeper.RegisterOrReplace(owed, given, metadata);
        ScheduleSave();
        handle.Presentation = Present(handle, options, metadata);
        return handle;
    }

    /// <summary>Whatever isn't shown, or doesn't arrive, stays with the keeper and is granted again after the next start.</summary>
    private async Task Present(RewardGivingHandle handle, RewardGivingOptions options, IRewardsMetadata metadata)
    {
        List<Reward> rest = [.. handle.GivenRewards];
        try
        {
            while (rest.Count > 0)
            {
                IReadOnlyList<Reward> taken = await Offer(new RewardsPresenterArgs([.. rest], options.Type, Apply, metadata), options);
                if (taken.Count == 0)
                {
                    Log.Error($"Still have some rewards to give ({string.Join(",", rest)}), but no presenters found");
                    break;
                }

                foreach (Reward reward in taken)
                {
                    rest.Remove(reward);
                }
            }
        }
        catch (Exception exception) when (exception is not OperationCanceledException)
        {
            Log.Exception(exception, $"Showing {string.Join(",", rest)}");
        }

        void Apply(Reward reward) => this.Apply(reward, handle, options.Type, metadata);
    }

    private async Task<IReadOnlyList<Reward>> Offer(RewardsPresenterArgs args, RewardGivingOptions options)
    {
        if (options.Type == RewardGivingType.Custom)
        {
            IRewardsPresenter? custom = Presenters.FirstOrDefault(presenter => presenter.GetType() == options.CustomPresenterType);
            if (custom is not null && await custom.TryProcess(args) is { Count: > 0 } taken)
            {
                return taken;
            }

            // The others know nothing of this presenter's way to show them.
            args = args with { GivingType = RewardGivingType.FullScreen };
        }

        foreach (IRewardsPresenter presenter in Presenters.OrderByDescending(presenter => presenter.Priority))
        {
            if (await presenter.TryProcess(args) is { Count: > 0 } taken)
            {
                return taken;
            }
        }

        return [];
    }

    /// <summary>The reward has arrived. One that fails stays with the keeper and doesn't stop the others.</summary>
    private void Apply(Reward reward, RewardGivingHandle handle, RewardGivingType type, IRewardsMetadata metadata)
    {
        if (!handle.IsOutstanding(reward))
        {
            Log.Error($"{reward} has been given already");
            return;
        }

        if (processors.FindFor(reward) is not { } processor)
        {
            Log.Error($"Cannot find processor for reward {reward}, skipping");
            handle.OnFailed();
            return;
        }

        try
        {
            processor.Process(reward, type);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"Giving {reward}");
            handle.OnFailed();
            return;
        }

        PendingRewardsKeeper.Remove(reward);
        ScheduleSave();
        RewardProcessed.Raise(reward, type, metadata);
        handle.OnGiven(reward);
    }
}

/// <summary>Empty: what is owed stands in "PendingRewards". It makes the rewarder one of those who can ask for a save.</summary>
public sealed class RewarderSaveData : SaveComponent
{
    public override string Name => "Rewarder";
}
