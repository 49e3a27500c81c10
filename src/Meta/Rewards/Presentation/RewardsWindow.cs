/*
 * Supplies the reward show with a fixed, localized title and with the rewards that the opener
 * passes in its options.
 */
using Brightloom.Engine.Drawing;

namespace Brightloom.Vantra.Meta.Rewards.Presentation;

/// <summary>What the player gets, from wherever it comes.</summary>
internal sealed class RewardsWindow(Screen screen, IPictures pictures) : RewardsShow<RewardsWindow.Options>(screen, pictures)
{
    protected override IReadOnlyList<Reward> Rewards => WindowOptions.Rewards;

    protected override string Title => Localize.Key("rewards.header");

    /// <summary>
    /// The base reads this list more than once, so leave it unchanged while the window is open.
    /// </summary>
    public sealed record Options(IReadOnlyList<Reward> Rewards) : IWindowOptions<RewardsWindow>;
}
