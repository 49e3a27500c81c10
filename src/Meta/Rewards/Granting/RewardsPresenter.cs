namespace Brightloom.Vantra.Meta.Rewards.Granting;

/// <summary>Shows rewards to the player. Derive from <see cref="RewardsPresenter"/>.</summary>
public interface IRewardsPresenter
{
    /// <summary>Those with the highest priority are offered a grant first.</summary>
    Priority Priority { get; }

    /// <summary>The rewards that it took; none when they are not for it.</summary>
    Task<IReadOnlyList<Reward>> TryProcess(RewardsPresenterArgs args);
}

/// <summary>A grant as presenters are offered it.</summary>
/// <param name="RewardProcessingCallback">
/// To be called once for each reward taken, when it arrives: only then the player has it.
/// </param>
public readonly record struct RewardsPresenterArgs(
    IReadOnlyList<Reward> Rewards,
    RewardGivingType GivingType,
    Action<Reward> RewardProcessingCallback,
    IRewardsMetadata Metadata);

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

/// <summary>Gives at once whatever no other presenter shows.</summary>
internal sealed class DefaultRewardsPresenter : RewardsPresenter
{
    public override Priority Priority => Priority.Lowest;

    protected override IEnumerable<Reward> GetRewardsToProcess(IReadOnlyList<Reward> rewards) => rewards;

    protected override Task Process(
        IReadOnlyList<Reward> rewards, Action<Reward> rewardProcessingCallback, RewardGivingType rewardGivingType, IRewardsMetadata metadata)
    {
        foreach (Reward reward in rewards)
        {
            rewardProcessingCallback(reward);
        }

        return Task.CompletedTask;
    }
}
