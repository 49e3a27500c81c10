using Brightloom.Framework.Ads;
using Brightloom.Framework.Connectivity;
using Brightloom.Framework.RefreshTime;

namespace Brightloom.Vantra.Meta.Storefront.GoldPacks;

/// <summary>Each day some are free, some more cost an advert, and all others gems. Without a connection nobody knows the day.</summary>
[Install]
internal sealed class GoldPackPriceProvider(IPurchaseHistory history, IRefreshTime day, IConnectivityChecker connectivity)
    : TypedPriceProvider<GoldPackOffer>
{
    protected override IPrice GetPriceInternal(GoldPackOffer offer)
    {
        GoldPackConfig pack = offer.Pack;
        int taken = history.GetAmountOfLogged(offer, day.LastRefreshTime);
        return !connectivity.IsConnected() ? InGems(pack)
            : taken < pack.Free ? new FreePrice()
            : taken < pack.Free + pack.Ads ? new AdPrice(new AdMetadata("lobby_shop", "soft"))
            : InGems(pack);
    }

    private static SingleCurrencyPrice InGems(GoldPackConfig pack) => new(CurrencyExt.Of<HardCurrency>(pack.Gems));
}
