/*
 * Takes payment by showing an advert, and the price counts as paid only when TryShowAd returns
 * true. When no advert is available or showing it fails, the player gets a different message for
 * each and the spending fails.
 */
using Brightloom.Framework.Ads;

namespace Brightloom.Vantra.Meta.Economy.Prices;

[Install]
internal sealed class AdPriceSpender(IAdvertiser advertiser, IQuickPopUp popUp) : TypedPriceSpender<AdPrice>
{
    protected override async Task<PriceSpendingResult> TrySpendInternal(AdPrice price)
    {
        if (!advertiser.CanShowAd)
        {
            popUp.Notify(Localize.Key("info.popup.ads.unavailable"));
            return PriceSpendingResult.Fail;
        }

        if (!await advertiser.TryShowAd(price.Metadata))
        {
            popUp.Notify(Localize.Key("info.popup.ads.error"));
            return PriceSpendingResult.Fail;
        }

        return PriceSpendingResult.Success(price);
    }
}
