namespace Brightloom.Vantra.Meta.Rewards.Granting;

/// <summary>A grant under way.</summary>
public interface IRewardGivingHandle
{
    /// <summary>What the player really gets: rewards that stand for a choice are replaced.</summary>
    IReadOnlyList<Reward> GivenRewards { get; }

    /// <summary>Nothing of the grant is left to be shown. Some of it may still be on its way.</summary>
    Task WhenRewardsPresented();

    /// <summary>The player has every reward. Cancelled if one can't be given now; it stays owed.</summary>
    Task WhenRewardsGiven();
}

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

    public void OnFailed() => given.TrySetCanceled();

    private void CompleteIfAllGiven()
    {
        if (outstanding.Count == 0)
        {
            given.TrySetResult();
        }
    }
}
