/*
 * Keeps one view for each gold pack on the shelves and turns a click into a purchase. Progress
 * rebuilds the views, because the amounts depend on it; a new day or a change of connection only
 * prices the standing ones again. A click asks for a fresh price, then buys at once or opens a
 * PurchasableRewardWindow first, and both ways end in TryBuy.
 */
using Brightloom.Engine.Frame;
using Brightloom.Engine.Tasks;
using Brightloom.Framework.Connectivity;
using Brightloom.Framework.RefreshTime;

namespace Brightloom.Vantra.Meta.Storefront.GoldPacks;

/// <summary>Where gold is given away and sold.</summary>
internal sealed class GoldShopLobbyTabSection : ShopSection
{
    public GoldShopLobbyTabSection()
        : base(Localize.Key("shop.gold"))
    {
        Attach(new Label("", TextRoles.Note) { Logic = [new TimeToRefreshIndicator("refresh.timeLeft")] });
        Attach(new Shelves { Logic = [new GoldPackOffersPanel()] });
    }
}

/// <summary>Puts all gold packs on the shelves that it is on, and sells them.</summary>
internal sealed class GoldPackOffersPanel : Component, IUpdated
{
    private GoldPackOfferView[] views = [];
    /// <summary>
    /// The day the shelves were last priced for by FillShelves or Update. Comparing it in each
    /// frame makes a new day cost one refresh, not one per frame.
    /// </summary>
    private int day;

    [Inject]
    private IGoldPackOffersProvider OffersProvider { get; set; } = null!;

    [Inject]
    private IPriceFactory PriceFactory { get; set; } = null!;

    [Inject]
    private IShop Shop { get; set; } = null!;

    [Inject]
    private IWindowBuilder Windows { get; set; } = null!;

    [Inject]
    private IConnectivityChecker Connectivity { get; set; } = null!;

    [Inject]
    private IRefreshTime RefreshTime { get; set; } = null!;

    [Inject]
    private IEpisodesProgressionEventsEmitter Progress { get; set; } = null!;

    /// <summary>A new day has new free packs.</summary>
    public void Update(FrameClock clock)
    {
        if (day != RefreshTime.CurrentDay)
        {
            day = RefreshTime.CurrentDay;
            RefreshViews();
        }
    }

    protected override void OnCreated()
    {
        FillShelves();
        Progress.StagesProgressionChanged += FillShelves;
        Connectivity.ConnectivityChanged += OnConnectivityChanged;
    }

    /// <summary>
    /// Takes off both handlers that OnCreated added; otherwise the events would go on calling a
    /// panel that is gone.
    /// </summary>
    protected override void OnDestroyed()
    {
        Progress.StagesProgressionChanged -= FillShelves;
        Connectivity.ConnectivityChanged -= OnConnectivityChanged;
    }

    /// <summary>
    /// The parameter only makes the method fit StagesProgressionChanged. The offers provider looks
    /// up the episode itself.
    /// </summary>
    private void FillShelves(int lastOpenedEpisode = 0)
    {
        // The old views must go first, or each pack would stand there twice. On the first call
        // there are none.
        Array.ForEach(views, view => view.Destroy());
        // The spread runs the query right here and once, so each offer gets one attached view, in
        // the order of the offers.
        views = [.. OffersProvider.GetCurrentOffers().Select(PutOnShelf)];
        day = RefreshTime.CurrentDay;
    }

    private GoldPackOfferView PutOnShelf(GoldPackOffer offer)
    {
        var view = new GoldPackOfferView(offer, PriceFactory.PreparePriceFor(offer));
        view.Clicked += () => TryAcceptOffer(view);
        return Object.Attach(view);
    }

    private void OnConnectivityChanged(bool isConnected) => RefreshViews();

    private void RefreshViews() => Array.ForEach(views, RefreshPrice);

    private void RefreshPrice(GoldPackOfferView view) => view.RefreshPrice(PriceFactory.PreparePriceFor(view.Offer));

    /// <summary>By the price of this moment: what was free when the player saw it is never charged without a question.</summary>
    private void TryAcceptOffer(GoldPackOfferView view)
    {
        IPrice price = PriceFactory.PreparePriceFor(view.Offer);
        if (price.IsFree())
        {
            // Nobody waits for the result here, as TryBuy updates the view itself.
            TryBuy(view).Forget();
        }
        else
        {
            // The window calls TryBuy only after the player agrees, and uses its result to decide
            // whether to close.
            Windows.Open(new PurchasableRewardWindow.Options(Localize.Key(view.Offer.Pack.Id), view.Offer.Reward, price, () => TryBuy(view)));
        }
    }

    private async Task<bool> TryBuy(GoldPackOfferView view)
    {
        bool isBought = await Shop.TryBuy(new ShopTransactionArgs(view.Offer, () => new RewardsMetadata { SubSource = "shop_gold" })
        {
            SingleContentGetter = () => view.Offer.Reward,
        });
        // The shelves may have been refilled during the wait, which destroys this view. The
        // purchase still counts, so the result is returned either way.
        if (isBought && view.Exists)
        {
            // The next one may cost more: while connected, a pack with Free 1 and Ads 2 asks for
            // an advert after the first purchase of the day and for gems after the third.
            RefreshPrice(view);
        }

        return isBought;
    }
}

/// <summary>A gold pack on its shelf.</summary>
internal sealed class GoldPackOfferView(GoldPackOffer offer, IPrice price) : OfferView(
    new Image("Shop/" + offer.Pack.Id, 250),
    new Row(8) { Content = [new Icon(SoftCurrency.Instance.Icon, 52), new Label($"{offer.GoldAmount}", TextRoles.Value) { Color = Palette.Gold }] },
    price)
{
    public GoldPackOffer Offer => offer;
}
