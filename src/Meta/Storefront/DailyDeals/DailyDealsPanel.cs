/*
 * Shows the deals of the day in the shop and leads the player through buying one. The section sets
 * up a countdown and the shelves, and the panel on those shelves asks the handler for its list on
 * each update, building new views when it gets another list. A click ends in a notice, an
 * immediate purchase or a window with details. Both windows get the panel's TryAccept as their
 * callback, so all purchases pass through it and refresh the view afterwards.
 */
using System.Numerics;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Tasks;
using Brightloom.Framework.Connectivity;
using Brightloom.Framework.RefreshTime;
using Brightloom.Vantra.Meta.Equipment;
using Brightloom.Vantra.Meta.Equipment.Rewards;

namespace Brightloom.Vantra.Meta.Storefront.DailyDeals;

/// <summary>What there is only today.</summary>
internal sealed class DailyDealsShopLobbyTabSection : ShopSection
{
    public DailyDealsShopLobbyTabSection()
        : base(Localize.Key("shop.deals"))
    {
        Attach(new Label("", TextRoles.Note) { Logic = [new TimeToRefreshIndicator("refresh.timeLeft")] });
        Attach(new Shelves { Logic = [new DailyDealsPanel()] });
    }
}

/// <summary>Puts the deals of the day on the shelves that it is on, and sells them.</summary>
internal sealed class DailyDealsPanel : Component, IUpdated
{
    private DailyDealView[] views = [];
    /// <summary>
    /// The list from which the views were built, kept only to be compared with the current one.
    /// </summary>
    private IReadOnlyList<DailyDeal>? shown;

    [Inject]
    private IDailyDealsHandler DealsHandler { get; set; } = null!;

    [Inject]
    private IPriceFactory PriceFactory { get; set; } = null!;

    [Inject]
    private IRewardViewModelProvider Looks { get; set; } = null!;

    [Inject]
    private IEquipmentFactory Equipment { get; set; } = null!;

    [Inject]
    private IWindowBuilder Windows { get; set; } = null!;

    [Inject]
    private IQuickPopUp PopUp { get; set; } = null!;

    [Inject]
    private IConnectivityChecker Connectivity { get; set; } = null!;

    /// <summary>A new day brings others.</summary>
    public void Update(FrameClock clock)
    {
        // Compares references, not contents: the handler returns the same list until it
        // regenerates. Asking also makes the handler notice a change of day.
        if (DealsHandler.GetCurrentDeals() != shown)
        {
            FillShelves();
        }
    }

    protected override void OnCreated()
    {
        FillShelves();
        Connectivity.ConnectivityChanged += OnConnectivityChanged;
    }

    protected override void OnDestroyed() => Connectivity.ConnectivityChanged -= OnConnectivityChanged;

    private void FillShelves()
    {
        shown = DealsHandler.GetCurrentDeals();
        // The old views go before the field is overwritten, as nothing else here keeps hold of
        // them.
        Array.ForEach(views, view => view.Destroy());
        views = [.. shown.Select(PutOnShelf)];
    }

    private DailyDealView PutOnShelf(DailyDeal deal)
    {
        var view = new DailyDealView(deal, (RewardViewModel)Looks.GetViewModelFor(deal.Content), PriceFactory.PreparePriceFor(deal));
        view.Clicked += () => OnClickedOn(view);
        // A deal that is used up keeps its place on the shelf and is only marked as sold out.
        view.IsSoldOut = !DealsHandler.IsAvailableToBuy(deal);
        return Object.Attach(view);
    }

    /// <summary>
    /// Prices are prepared anew when the connection comes or goes, on the views that are already
    /// there.
    /// </summary>
    private void OnConnectivityChanged(bool isConnected) => Array.ForEach(views, UpdateAvailability);

    private void UpdateAvailability(DailyDealView view)
    {
        view.RefreshPrice(PriceFactory.PreparePriceFor(view.Deal));
        view.IsSoldOut = !DealsHandler.IsAvailableToBuy(view.Deal);
    }

    /// <summary>A gift is taken at once; before the player pays, they see what for.</summary>
    private void OnClickedOn(DailyDealView view)
    {
        DailyDeal deal = view.Deal;
        // Price and availability are asked for again at the click, since the view shows only how
        // they were when it was last refreshed.
        IPrice price = PriceFactory.PreparePriceFor(deal);
        // Must come before the check for a free price, or a gift already taken would be tried
        // again instead of bringing up the notice.
        if (!DealsHandler.IsAvailableToBuy(deal))
        {
            PopUp.Notify(Localize.Key("info.popup.deals"));
        }
        else if (price.IsFree())
        {
            TryAccept(view).Forget();
        }
        else if (deal.Content is EquipmentReward { EquipId: var id })
        {
            Windows.Open<EquipmentDealDetailsWindow>(new EquipmentDealDetailsWindow.Options(Equipment.Prepare(id, 1), price, () => TryAccept(view)));
        }
        else
        {
            Windows.Open(new PurchasableRewardWindow.Options(deal.Name, deal.Content, price, () => TryAccept(view)));
        }
    }

    private async Task<bool> TryAccept(DailyDealView view)
    {
        bool isBought = await DealsHandler.TryAccept(view.Deal);
        // The shelves may have been refilled while the purchase was awaited, which destroys this
        // view. The result is returned all the same, so that a window waiting for it can close.
        if (isBought && view.Exists)
        {
            UpdateAvailability(view);
        }

        return isBought;
    }
}

/// <summary>A deal on its shelf.</summary>
internal sealed class DailyDealView(DailyDeal deal, RewardViewModel looks, IPrice price) : OfferView(
    new Cell(looks.Icon, (int)looks.Grade, looks.Description ?? "") { Width = 200, Height = 200, Offset = new Vector2(0, -14), IsSingle = looks.IsSingle },
    new Label(deal.Name, TextRoles.SmallValue) { Width = Length.Fill },
    price)
{
    public DailyDeal Deal => deal;
}
