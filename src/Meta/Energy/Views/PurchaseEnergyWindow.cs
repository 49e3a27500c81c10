/*
 * Lets the player buy energy for currency or by watching an advert. Build turns the configured
 * limits and today's history into offers, and Offer gives each a view with its price. Clicking
 * leads to BuyEnergy, where the shop takes payment and the window closes if that succeeds.
 */
using Brightloom.Engine.Tasks;
using Brightloom.Framework.RefreshTime;

namespace Brightloom.Vantra.Meta.Energy.Views;

/// <summary>Offers energy for a currency and, where there are adverts, for watching one.</summary>
public sealed class PurchaseEnergyWindow(
    IEnergyConfig config, IShop shop, IPriceFactory prices, IRefreshTime refreshTime, IPurchaseHistory history, IQuickPopUp popUp) : Window
{
    protected override Element Build()
    {
        // The blank offer serves only to query the history; the offer shown carries the resulting
        // count.
        IEnergyPurchasable forCurrency = new EnergyPurchasable(config.PurchaseAmount, Left(new EnergyPurchasable(), config.PurchasePrices.Length));
        IEnergyPurchasable forAds = new AdsEnergyPurchasable(config.AdsPurchaseAmount, Left(new AdsEnergyPurchasable(), config.AdsAmount));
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

    private PurchaseEnergyView Offer(IEnergyPurchasable offer) =>
        new(offer, prices.PreparePriceFor(offer), () => BuyEnergy(offer).Forget()) { Width = Length.Fill };

    /// <summary>
    /// Never negative: 5 bought of 3 allowed gives 0, so BuyEnergy can test for exactly 0.
    /// </summary>
    private int Left(IEnergyPurchasable offer, int allowed) =>
        Math.Max(0, allowed - history.GetAmountOfLogged(offer, refreshTime.LastRefreshTime));

    /// <summary>
    /// Checks the attempts counted in Build, not the history anew.
    /// </summary>
    private async Task BuyEnergy(IEnergyPurchasable offer)
    {
        if (offer.Attempts == 0)
        {
            popUp.Notify(Localize.Key("info.popup.attempts"));
            return;
        }

        if (await shop.TryBuy(new ShopTransactionArgs(offer, () => new RewardsMetadata { SubSource = "purchase_energy_screen" })
        {
            // The shop gets a function that makes the reward, with the same amount as the view
            // showed.
            SingleContentGetter = () => new EnergyReward(offer.PurchaseAmount),
        }))
        {
            Close();
        }
    }
}
