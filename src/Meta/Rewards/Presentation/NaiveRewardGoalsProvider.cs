namespace Brightloom.Vantra.Meta.Rewards.Presentation;

/// <summary>Takes every goal on the screen; a counter that is switched off has no place to fly to.</summary>
internal sealed class NaiveRewardGoalsProvider(SceneHost scenes) : IRewardGoalsProvider
{
    public IReadOnlyList<RewardGoal> GetGoals() => scenes.All<RewardGoal>();
}
