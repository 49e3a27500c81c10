namespace Brightloom.Vantra.Meta.Rewards.Info;

/// <summary>The one bubble that explains a reward, wherever it is shown.</summary>
public interface IRewardInfoBubbleProvider
{
    void Show(string name, string description, Element target);
}
