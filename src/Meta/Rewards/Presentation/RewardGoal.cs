using System.Numerics;
using Brightloom.Engine.Motion;

namespace Brightloom.Vantra.Meta.Rewards.Presentation;

/// <summary>On what counts a kind of reward on the screen: such rewards fly there. Derive from <see cref="TypedRewardGoal{T}"/>.</summary>
public abstract class RewardGoal : Component
{
    private Element Counter => (Element)Object;

    /// <summary>Where on the canvas they land: on the counter's icon if it has one.</summary>
    public Vector2 Place => (Counter.FindBelow<Icon>().FirstOrDefault() ?? Counter).BoundsOnCanvas().Center;

    public abstract bool IsGoalFor(Reward reward);

    /// <summary>The counter shows that something came in.</summary>
    public void OnFirstRewardArrived()
    {
        if (!Counter.IsMoving())
        {
            Counter.Swell(1.2f);
        }
    }
}

/// <summary>The goal of rewards of one class.</summary>
public abstract class TypedRewardGoal<T> : RewardGoal
    where T : Reward
{
    public sealed override bool IsGoalFor(Reward reward) => reward is T typed && IsGoalForInternal(typed);

    /// <summary>For classes that are counted in several places, as one for each currency.</summary>
    protected virtual bool IsGoalForInternal(T reward) => true;
}

/// <summary>Knows what rewards can fly to now.</summary>
public interface IRewardGoalsProvider
{
    IReadOnlyList<RewardGoal> GetGoals();
}

/// <summary>Takes every goal on the screen; a counter that is switched off has no place to fly to.</summary>
internal sealed class NaiveRewardGoalsProvider(SceneHost scenes) : IRewardGoalsProvider
{
    public IReadOnlyList<RewardGoal> GetGoals() => scenes.All<RewardGoal>();
}
