namespace Brightloom.Vantra.Meta.Rewards.Granting;

/// <summary>Base of the presenters: says which rewards are for it, then shows them.</summary>
public abstract class RewardsPresenter : IRewardsPresenter
{
    public abstract Priority Priority { get; }

    public virtual async Task<IReadOnlyList<Reward>> TryProcess(RewardsPresenterArgs args)
    {
        List<Reward> taken = [.. GetRewardsToProcess(args.Rewards)];
        if (taken.Count > 0)
        {
            await Process(taken, args.RewardProcessingCallback, args.GivingType, args.Metadata);
        }

        return taken;
    }

    protected abstract IEnumerable<Reward> GetRewardsToProcess(IReadOnlyList<Reward> rewards);

    /// <summary>Ends when the next rewards may be shown, which may be before these have arrived.</summary>
    /// <param name="rewardProcessingCallback">To be called once for each reward, when it arrives.</param>
    protected abstract Task Process(
        IReadOnlyList<Reward> rewards, Action<Reward> rewardProcessingCallback, RewardGivingType rewardGivingType, IRewardsMetadata metadata);
}
