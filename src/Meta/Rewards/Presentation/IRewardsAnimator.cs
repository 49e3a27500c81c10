using System.Numerics;

namespace Brightloom.Vantra.Meta.Rewards.Presentation;

/// <summary>Lets rewards fly to where they are counted.</summary>
public interface IRewardsAnimator
{
    /// <param name="positionGetter">Where on the canvas a reward begins.</param>
    /// <param name="rewardProcessingCallback">
    /// Called once for each reward: when it arrives, or as soon as it is clear that it can't be seen arriving.
    /// </param>
    Task Animate(IReadOnlyList<Reward> rewards, Func<Reward, Vector2> positionGetter, Action<Reward> rewardProcessingCallback);
}
