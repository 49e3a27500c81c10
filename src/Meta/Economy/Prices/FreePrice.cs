using Brightloom.Framework.Ads;

namespace Brightloom.Vantra.Meta.Economy.Prices;

public sealed record FreePrice : IResolvedPrice;

[Install]
internal sealed class FreePriceSpender : TypedPriceSpender<FreePrice>
{
    protected override Task<PriceSpendingResult> TrySpendInternal(FreePrice price) => Task.FromResult(PriceSpendingResult.Success(price));
}

/// <summary>Nobody can pay it: what has it isn't for sale at the moment.</summary>
public sealed record NullPrice : IPrice;

[Install]
internal sealed class NullPriceSpender : TypedPriceSpender<NullPrice>
{
    protected override Task<PriceSpendingResult> TrySpendInternal(NullPrice price) => Task.FromResult(PriceSpendingResult.Fail);
}

/// <summary>An advert, watched to its end.</summary>
/// <param name="Metadata">Where the player chose to watch it, for reports.</param>
public sealed record AdPrice(AdMetadata? Metadata = null) : IResolvedPrice;

[PriceConfig("ad")]
public sealed class AdCurrencyPriceConfig : PriceConfig
{
    public override IPrice CreatePrice() => new AdPrice();
}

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
