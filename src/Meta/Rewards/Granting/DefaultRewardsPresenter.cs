/*
 * Takes every reward it is offered and reports each as arrived at once, showing nothing.
 */
namespace Brightloom.Vantra.Meta.Rewards.Granting;

/// <summary>Gives at once whatever no other presenter shows.</summary>
internal sealed class DefaultRewardsPresenter : RewardsPresenter
{
    /// <summary>
    /// It accepts everything, so a presenter asked after it would get nothing; hence it has to come
    /// last.
    /// </summary>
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
