namespace Brightloom.Vantra.Meta.Rewards.Presentation;

/// <summary>The goal of rewards of one class.</summary>
public abstract class TypedRewardGoal<T> : RewardGoal
    where T : Reward
{
    public sealed override bool IsGoalFor(Reward reward) => reward is T typed && IsGoalForInternal(typed);

    /// <summary>For classes that are counted in several places, as one for each currency.</summary>
    protected virtual bool IsGoalForInternal(T reward) => true;
}
