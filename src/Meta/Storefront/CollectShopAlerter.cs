/*
 * Works out on demand whether the shop deserves an alert: Alerted keeps no result and asks the
 * gold packs, daily deals and chests afresh at each read. The constructor passes four events on as
 * AlerterUpdated, the signal that the answer may have changed. A new reason to alert therefore
 * needs both a condition in Alerted and an event that tells of its change.
 */
using Brightloom.Framework.Alerter;
using Brightloom.Framework.Connectivity;
using Brightloom.Vantra.Meta.Storefront.Chests;
using Brightloom.Vantra.Meta.Storefront.DailyDeals;
using Brightloom.Vantra.Meta.Storefront.GoldPacks;

namespace Brightloom.Vantra.Meta.Storefront;

/// <summary>Calls while the shop has something for nothing, or for an advert.</summary>
[Alert]
internal sealed class CollectShopAlerter : IAlerter
{
    private readonly IAdChestShop chests;
    private readonly IDailyDealsHandler deals;

    public CollectShopAlerter(IShopEventsEmitter shop, IAdChestShop chests, IDailyDealsHandler deals, IConnectivityChecker connectivity)
    {
        (this.chests, this.deals) = (chests, deals);
        shop.ShopTransactionOccured += _ => AlerterUpdated.Raise();
        chests.ChestAvailabilityChanged += () => AlerterUpdated.Raise();
        // Daily deals are priced as free only while there is a connection, so its loss or return
        // can change Alerted without any purchase.
        connectivity.ConnectivityChanged += _ => AlerterUpdated.Raise();
        deals.DailyDealsRegenerated += () => AlerterUpdated.Raise();
    }

    public event Action? AlerterUpdated;

    public string Id => "CollectShop";

    public bool Alerted =>
        GoldPacks.GetCurrentOffers().Any(offer => Prices.PreparePriceFor(offer).IsFree())
        || deals.GetCurrentDeals().Any(deal => deals.IsAvailableToBuy(deal) && Prices.PreparePriceFor(deal).IsFree())
        || chests.IsAvailableAny();

    [Inject]
    private IGoldPackOffersProvider GoldPacks { get; set; } = null!;

    [Inject]
    private IPriceFactory Prices { get; set; } = null!;
}
