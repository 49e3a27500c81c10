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

    protected override void OnDestroyed()
    {
        Progress.StagesProgressionChanged -= FillShelves;
        Connectivity.ConnectivityChanged -= OnConnectivityChanged;
    }

    private void FillShelves(int lastOpenedEpisode = 0)
    {
        Array.ForEach(views, view => view.Destroy());
        views = [.. OffersProvider.GetCurrentOffers().Select(offer =>
            Object.Attach(new GoldPackOfferView(offer, PriceFactory.PreparePriceFor(offer), TryAcceptOffer)))];
        day = RefreshTime.CurrentDay;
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
            TryBuy(view).Forget();
        }
        else
        {
            Windows.Open(new PurchasableRewardWindow.Options(Localize.Key(view.Offer.Pack.Id), view.Offer.Reward, price, () => TryBuy(view)));
        }
    }

    private async Task<bool> TryBuy(GoldPackOfferView view)
    {
        bool isBought = await Shop.TryBuy(new ShopTransactionArgs(view.Offer, () => new RewardsMetadata { SubSource = "shop_gold" })
        {
            SingleContentGetter = () => view.Offer.Reward,
        });
        if (isBought && view.Exists)
        {
            RefreshPrice(view);
        }

        return isBought;
    }
}

/// <summary>A gold pack on its shelf, with its price below.</summary>
internal sealed class GoldPackOfferView : Element
{
    private readonly Image glow;
    private readonly ActionButton button;
    private readonly PriceView priceView;

    public GoldPackOfferView(GoldPackOffer offer, IPrice price, Action<GoldPackOfferView> clicked)
    {
        Offer = offer;
        Width = Length.Fill;
        Height = Shelves.Board + 200;
        var goods = new Image("Shop/" + offer.Pack.Id, 250) { Anchor = At.Top, Margin = new Edges(0, Shelves.Board - 240, 0, 0), Pivot = At.Bottom };
        Content =
        [
            glow = new Image("Effects/glow", 420) { Anchor = At.Top, Margin = new Edges(0, Shelves.Board - 330, 0, 0), Tint = Palette.Gold.Fade(0.6f) },
            goods,
            new Row(8)
            {
                Anchor = At.Top,
                Margin = new Edges(0, Shelves.Board - 8, 0, 0),
                Content = [new Icon(SoftCurrency.Instance.Icon, 52), new Label(new Amount(offer.GoldAmount).ToString(), TextRoles.Value) { Color = Palette.Gold }],
            },
            button = new ActionButton(clicked: () => clicked(this))
            {
                Anchor = At.Top,
                Width = 280,
                Height = 124,
                Margin = new Edges(0, Shelves.Board + 60, 0, 0),
                Badge = new Badge(),
                Content = [new Price { Logic = [priceView = new PriceView(price)] }],
            },
        ];
        button.Clicked += () => goods.Swell();
        goods.Touch.Clicked += _ => button.Click();
        Highlight(price);
    }

    public GoldPackOffer Offer { get; }

    public void RefreshPrice(IPrice price)
    {
        priceView.InitWith(price);
        Highlight(price);
    }

    /// <summary>Nobody should miss what costs nothing.</summary>
    private void Highlight(IPrice price)
    {
        glow.Active = price.IsFree();
        button.Badge!.Active = price.IsFree();
        button.Tone = price.IsFree() ? ButtonTone.Yes : ButtonTone.Plain;
    }
}
