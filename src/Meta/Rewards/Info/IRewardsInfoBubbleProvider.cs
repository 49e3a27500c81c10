namespace Brightloom.Vantra.Meta.Rewards.Info;

/// <summary>The one bubble that shows what is in a chest before the player opens it.</summary>
public interface IRewardsInfoBubbleProvider
{
    void Show(Element target, IEnumerable<Reward> rewards);
}
