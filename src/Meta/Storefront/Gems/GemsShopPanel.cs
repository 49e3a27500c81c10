using Brightloom.Engine.Tasks;
using Brightloom.Vantra.Meta.Economy.Store;

namespace Brightloom.Vantra.Meta.Storefront.Gems;

/// <summary>Where gems are sold for real money; not to be seen where nobody takes any.</summary>
internal sealed class GemsShopLobbyTabSection : ShopSection
{
    public GemsShopLobbyTabSection()
        : base(Localize.Key("shop.gems")) => Attach(new Shelves { Logic = [new GemsShopPanel(this)] });
}

/// <summary>Puts the gem packs on the shelves that it is on, and sells them.</summary>
/// <param name="section">Goes when there are none.</param>
internal sealed class GemsShopPanel(Element section) : Component
{
    private SingleCurrencyStoreItemView[] views = [];

    [Inject]
    private IInAppStore Store { get; set; } = null!;

    [Inject]
    private IStoreEventsEmitter StoreEvents { get; set; } = null!;

    [Inject]
    private IRewardViewsRefreshRequester RefreshRequester { get; set; } = null!;

    [Inject]
    private IGemsShopLinksConfig Links { get; set; } = null!;

    [Inject]
    private ICurrencyPackFactory Packs { get; set; } = null!;

    protected override void OnCreated()
    {
        Refresh();
        StoreEvents.PurchasesInitialized += Refresh;
        RefreshRequester.RefreshRewardViews += Refresh;
    }

    protected override void OnDestroyed()
    {
        StoreEvents.PurchasesInitialized -= Refresh;
        RefreshRequester.RefreshRewardViews -= Refresh;
    }

    private void Refresh()
    {
        Array.ForEach(views, view => view.Destroy());
        IReadOnlyList<SingleCurrencyStoreItem> items = Store.All<SingleCurrencyStoreItem>();
        views = [.. Links.GetLinks("default").Select(id => items.FirstOrDefault(item => item.Id == id)).OfType<SingleCurrencyStoreItem>().Select(PutOnShelf)];
        section.Active = views.Length > 0;
    }

    private SingleCurrencyStoreItemView PutOnShelf(SingleCurrencyStoreItem item)
    {
        Amount total = Packs.GetPack(item.Reward.PackSummary).GetTotalValue().Amount;
        var view = new SingleCurrencyStoreItemView(item, total - item.ExtraAmount, new RealMoneyPrice(Store.GetPrice(item)));
        view.Clicked += () => Store.Buy(item).Forget();
        return Object.Attach(view);
    }
}

/// <summary>A gem pack on its shelf.</summary>
/// <param name="amount">Without what it gives on top; that stands on its badge.</param>
internal sealed class SingleCurrencyStoreItemView(SingleCurrencyStoreItem item, Amount amount, IPrice price) : OfferView(
    new Image("Shop/" + item.Id, 250)
    {
        Content = [item.LabelId is { } label ? new StoreVisualEffect(label, item.ExtraAmount) : null],
    },
    new Row(8) { Content = [new Icon(item.Reward.PackSummary.CurrencyType.Icon, 52), new Label($"{(long)amount}", TextRoles.Value) { Color = Palette.Gem }] },
    price);

/// <summary>Tells how much an offer gives on top.</summary>
internal sealed class StoreVisualEffect : Element
{
    public StoreVisualEffect(string labelId, int extraAmount)
    {
        Anchor = At.TopRight;
        Offset = new System.Numerics.Vector2(30, -6);
        Rotation = 12;
        Content =
        [
            new Image("Shop/label-" + labelId, 120),
            new Label(Localize.Key("x2.label", extraAmount), TextRoles.SmallValue) { Width = 104 },
        ];
    }
}

[Config("shop_gems", typeof(GemsShopLinksConfig))]
public interface IGemsShopLinksConfig
{
    /// <summary>The ids of the packs on the shelves; those of the first placement if this one isn't there.</summary>
    IReadOnlyList<string> GetLinks(string placement);
}

/// <inheritdoc cref="IGemsShopLinksConfig"/>
public sealed class GemsShopLinksConfig : ConfigFile, IGemsShopLinksConfig
{
    public List<CurrencyStorePlacement> Placements { get; set; } = [];

    public IReadOnlyList<string> GetLinks(string placement) =>
        (Placements.Find(candidate => candidate.Id == placement) ?? Placements.FirstOrDefault())?.Links ?? [];
}

/// <param name="Links">Ids of packs, in the order in which they stand.</param>
public sealed record CurrencyStorePlacement(string Id, IReadOnlyList<string> Links);
