/*
 * Lays out one energy offer as a panel with its amount, attempts and a buy button. The window
 * supplies the offer, the prepared price and the click action; the view itself decides nothing
 * about buying.
 */
using Brightloom.Vantra.Meta.Economy.Views;

namespace Brightloom.Vantra.Meta.Energy.Views;

/// <summary>One offer: how much energy, how often today, and the button with its price.</summary>
internal sealed class PurchaseEnergyView : Panel
{
    /// <summary>
    /// Attempts are read once, so the label and the button's tone don't change after a purchase. At
    /// 0 the tone is off, but the action is still attached: the window refuses the purchase.
    /// </summary>
    public PurchaseEnergyView(IEnergyPurchasable offer, IPrice price, Action buy)
        : base(16)
    {
        Tint = Palette.Raised;
        Content =
        [
            new Icon("Ui/cocoa", 256),
            new Row(8) { Content = [new Icon("Ui/energy", 96), new Label($"x{offer.PurchaseAmount}", TextRoles.Title)] },
            new Label(Localize.Key("energy.purchase.attempts", offer.Attempts), TextRoles.Note),
            new ActionButton(clicked: buy)
            {
                Width = Length.Fill,
                Tone = offer.Attempts > 0 ? ButtonTone.Call : ButtonTone.Off,
                Content = [new Price { Logic = [new PriceView(price)] }],
            },
        ];
    }
}
