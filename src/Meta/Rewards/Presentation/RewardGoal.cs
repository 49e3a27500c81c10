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
