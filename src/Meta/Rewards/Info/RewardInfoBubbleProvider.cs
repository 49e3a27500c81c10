namespace Brightloom.Vantra.Meta.Rewards.Info;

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
