/*
 * Puts a currency's icon beside an amount and lets the owner change both later through Show,
 * without building the row again.
 */
using Brightloom.Engine.Ui.Layout;
using Brightloom.Engine.Ui.Text;

namespace Brightloom.Vantra.Look;

/// <summary>What something costs: the currency and its amount, red where the player hasn't enough.</summary>
public sealed class Price : Row
{
    private readonly Icon icon;
    private readonly Label label;

    public Price(string picture, string amount, bool isAffordable = true)
        : base(10)
    {
        Content = [icon = new Icon(picture, Style.Price.IconSize), label = new Label(amount, Style.Price.Text)];
        // Picture and amount are already set; this call adds the colour.
        Show(picture, amount, isAffordable);
    }

    public void Show(string picture, string amount, bool isAffordable = true)
    {
        icon.Picture = picture;
        label.Text = amount;
        // Set on each call, so a price that was too high turns normal again once it is affordable.
        label.Color = isAffordable ? Palette.Text : Style.Price.TooHigh;
    }
}
