namespace Brightloom.Vantra.Meta.Rewards.Presentation;

/// <summary>Knows what rewards can fly to now.</summary>
public interface IRewardGoalsProvider
{
    IReadOnlyList<RewardGoal> GetGoals();
}
