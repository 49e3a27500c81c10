/*
 * Shows a reward and its price, and buys only when the player presses the button. All it needs
 * comes in Options, so it knows nothing of the shop behind it: Buy awaits the caller's BuyAction
 * and closes the window on true. Closing by the panel or the background never runs that action.
 */
using Brightloom.Engine.Tasks;

namespace Brightloom.Vantra.Meta.Storefront;

/// <summary>Asks before something is paid for.</summary>
internal sealed class PurchasableRewardWindow : Window<PurchasableRewardWindow.Options>
{
    /// <summary>
    /// Kept in a field because Build places it and Initialize fills it.
    /// </summary>
    private readonly RewardsPanel rewardsPanel = new() { CellSize = 240 };

    protected override Element Build() => new WindowPanel(WindowOptions.Title, Close)
    {
        Content =
        [
            new Row { Logic = [rewardsPanel] },
            new ActionButton(clicked: () => Buy().Forget())
            {
                Width = Length.Fill,
                Tone = ButtonTone.Call,
                Content = [new Price { Logic = [new PriceView(WindowOptions.Price)] }],
            },
        ],
    };

    protected override void Initialize() => rewardsPanel.InitWith([WindowOptions.Reward], animate: false).Forget();

    protected override void OnBackgroundClick() => Close();

    private async Task Buy()
    {
        if (await WindowOptions.BuyAction())
        {
            Close();
        }
    }

    /// <param name="BuyAction">True when it was bought; the window stays open otherwise.</param>
    public sealed record Options(string Title, Reward Reward, IPrice Price, Func<Task<bool>> BuyAction) : IWindowOptions<PurchasableRewardWindow>;
}
