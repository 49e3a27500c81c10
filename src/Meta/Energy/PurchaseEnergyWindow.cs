/*
 * Sells energy through up to two offers, one for currency and one for an advert. Build counts the
 * attempts left today and fixes them in each offer, which Offer then pairs with a price and a
 * button. A click runs BuyEnergy, which hands the offer to the shop and closes the window on
 * success. The counts aren't renewed while the window's content stands.
 */
using Brightloom.Engine.Tasks;
using Brightloom.Framework.RefreshTime;

namespace Brightloom.Vantra.Meta.Energy;

/// <summary>Offers energy for a currency and, where there are adverts, for watching one.</summary>
public sealed class PurchaseEnergyWindow(
    IEnergyConfig config, IShop shop, IPriceFactory prices, IRefreshTime refreshTime, IPurchaseHistory history, IQuickPopUp popUp) : Window
{
    protected override Element Build()
    {
        // The history is asked about a blank offer, because the real one can't be made before its
        // attempts are known.
        IEnergyPurchasable forCurrency = new EnergyPurchasable(config.PurchaseAmount, Left(new EnergyPurchasable(), config.PurchasePrices.Length));
        IEnergyPurchasable forAds = new AdsEnergyPurchasable(config.AdsPurchaseAmount, Left(new AdsEnergyPurchasable(), config.AdsAmount));
        // Without adverts configured, the second place in the row holds null instead of an offer.
        return new WindowPanel(Localize.Key("energy.purchase.header"), Close)
        {
            Content =
            [
                new Label(Localize.Key("energy.purchase.body"), TextRoles.Name) { Width = Length.Fill, Wraps = true },
                new Row(28)
                {
                    Width = Length.Fill,
                    Content = [Offer(forCurrency), config.AdsAmount > 0 ? Offer(forAds) : null],
                },
            ],
        };
    }

    protected override void OnBackgroundClick() => Close();

    /// <summary>
    /// The button takes a plain Action, so the purchase task is started and not awaited.
    /// </summary>
    private PurchaseEnergyView Offer(IEnergyPurchasable offer) =>
        new(offer, prices.PreparePriceFor(offer), () => BuyEnergy(offer).Forget()) { Width = Length.Fill };

    /// <summary>
    /// With 3 allowed and 1 bought, 2 are left; with 4 bought the result is 0, not -1, which the
    /// test in BuyEnergy relies on.
    /// </summary>
    private int Left(IEnergyPurchasable offer, int allowed) =>
        Math.Max(0, allowed - history.GetAmountOfLogged(offer, refreshTime.LastRefreshTime));

    private async Task BuyEnergy(IEnergyPurchasable offer)
    {
        // The view hands over its click action even with no attempts left, so the limit is
        // enforced here.
        if (offer.Attempts == 0)
        {
            popUp.Notify(Localize.Key("info.popup.attempts"));
            return;
        }

        if (await shop.TryBuy(new ShopTransactionArgs(offer, () => new RewardsMetadata { SubSource = "purchase_energy_screen" })
        {
            SingleContentGetter = () => new EnergyReward(offer.PurchaseAmount),
        }))
        {
            // A purchase that doesn't succeed leaves the window open for another try.
            Close();
        }
    }
}

/// <summary>One offer: how much energy, how often today, and the button with its price.</summary>
internal sealed class PurchaseEnergyView : Panel
{
    public PurchaseEnergyView(IEnergyPurchasable offer, IPrice price, Action buy)
        : base(16)
    {
        Tint = Palette.Raised;
        Content =
        [
            new Icon("Ui/cocoa@2", 256),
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
