namespace Brightloom.Vantra.Meta.Rewards.Granting;

/// <inheritdoc cref="IRewardGivingHandle"/>
internal sealed class RewardGivingHandle : IRewardGivingHandle
{
    private readonly List<Reward> outstanding;
    private readonly TaskCompletionSource given = new();

    public RewardGivingHandle(IReadOnlyList<Reward> rewards)
    {
        GivenRewards = rewards;
        outstanding = [.. rewards];
        CompleteIfAllGiven();
    }

    public IReadOnlyList<Reward> GivenRewards { get; }

    public Task Presentation { get; set; } = Task.CompletedTask;

    public Task WhenRewardsPresented() => Presentation;

    public Task WhenRewardsGiven() => given.Task;

    public bool IsOutstanding(Reward reward) => outstanding.Contains(reward);

    public void OnGiven(Reward reward)
    {
        outstanding.Remove(reward);
        CompleteIfAllGiven();
    }

    private void CompleteIfAllGiven()
    {
        if (outstanding.Count == 0)
        {
            given.SetResult();
        }
    }
}
