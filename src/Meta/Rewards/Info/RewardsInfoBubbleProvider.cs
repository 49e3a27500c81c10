/*
 * Shows a list of rewards in one bubble that is kept between calls and refilled each time.
 */
using Brightloom.Engine.Tasks;

namespace Brightloom.Vantra.Meta.Rewards.Info;

/// <inheritdoc cref="IRewardsInfoBubbleProvider"/>
internal sealed class RewardsInfoBubbleProvider : IRewardsInfoBubbleProvider
{
    private Bubble? bubble;
    /// <summary>
    /// Made together with the bubble whose grid it fills, so the two must be replaced together.
    /// </summary>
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
        // Not awaited, so Show may return before the panel is filled.
        panel.InitWith(rewards, animate: false).Forget();
    }
}
