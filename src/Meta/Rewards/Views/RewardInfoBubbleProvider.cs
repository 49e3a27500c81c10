using Brightloom.Engine.Tasks;

namespace Brightloom.Vantra.Meta.Rewards.Views;

/// <summary>The one bubble that explains a reward, wherever it is shown.</summary>
public interface IRewardInfoBubbleProvider
{
    void Show(string name, string description, Element target);
}

/// <inheritdoc cref="IRewardInfoBubbleProvider"/>
internal sealed class RewardInfoBubbleProvider : IRewardInfoBubbleProvider
{
    private Bubble? bubble;

    public void Show(string name, string description, Element target)
    {
        // It ends with the scene that it was shown in last.
        if (bubble is not { Exists: true })
        {
            bubble = new Bubble();
        }

        (bubble.Title, bubble.Text) = (name, description);
        bubble.ShowAt(target);
    }
}

/// <summary>The one bubble that shows what is in a chest before the player opens it.</summary>
public interface IRewardsInfoBubbleProvider
{
    void Show(Element target, IEnumerable<Reward> rewards);
}

/// <inheritdoc cref="IRewardsInfoBubbleProvider"/>
internal sealed class RewardsInfoBubbleProvider : IRewardsInfoBubbleProvider
{
    private Bubble? bubble;
    private RewardsPanel panel = null!;

    public void Show(Element target, IEnumerable<Reward> rewards)
    {
        // It ends with the scene that it was shown in last.
        if (bubble is not { Exists: true })
        {
            panel = new RewardsPanel();
            bubble = new Bubble { Content = [new Grid(4, 16) { Justify = Justify.Center, Logic = [panel] }] };
        }

        bubble.ShowAt(target);
        panel.InitWith(rewards, animate: false).Forget();
    }
}
