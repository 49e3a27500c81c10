/*
 * Puts chests on the shop's shelves and lets the player buy them. OnCreated looks the chest up by
 * its id and, if there is one, builds the picture, the news line and up to three buttons, each of
 * which hands its purchase to one of the shop interfaces. From then on Update and the refreshing
 * news line poll the shop, so no shop event is needed here. A preset changes only what the next
 * purchase of a single chest holds.
 */
using Brightloom.Engine.Frame;
using Brightloom.Engine.Tasks;
using Brightloom.Framework.Time;
using Brightloom.Framework.Tutorial;
using Brightloom.Framework.UI.Widgets;
using Brightloom.Vantra.Meta.Equipment;

namespace Brightloom.Vantra.Meta.Storefront.Chests;

/// <summary>Where chests are opened.</summary>
internal sealed class ChestsShopLobbyTabSection : ShopSection
{
    public ChestsShopLobbyTabSection()
        : base(Localize.Key("shop.chests"))
    {
        Attach(new Shelves(columns: 2) { Content = [ShopChestView.Place("chest_silver"), ShopChestView.Place("chest_gold")] });
    }
}

/// <summary>A chest on its shelf: what it costs alone, in bulk or for an advert, and when it holds its prize for sure.</summary>
public sealed class ShopChestView(string chestId) : Component, IUpdated
{
    private ShopChest chest = null!;
    private ActionButton? adButton;
    private Bubble? chances;
    private string? preset;

    [Inject]
    private IChestsShop ChestsShop { get; set; } = null!;

    [Inject]
    private IPresetChestsShop PresetChestsShop { get; set; } = null!;

    [Inject]
    private IAdChestShop AdChestShop { get; set; } = null!;

    [Inject]
    private IGuaranteedChestRewardInfoProvider GuaranteedRewards { get; set; } = null!;

    [Inject]
    private IChestEquipGenerator Generator { get; set; } = null!;

    [Inject]
    private IPriceFactory PriceFactory { get; set; } = null!;

    [Inject]
    private ITimeProvider Time { get; set; } = null!;

    public static Element Place(string chestId) => new()
    {
        Width = Length.Fill,
        Height = Shelves.Board + 400,
        Logic = [new ShopChestView(chestId)],
    };

    public string ChestId => chestId;

    /// <summary>The next chest holds this item and isn't drawn.</summary>
    public void SetPreset(string presetEquipment) => preset = presetEquipment;

    public void Update(FrameClock clock)
    {
        if (adButton is not null)
        {
            // Asked again at each update, as the wait ends without any action of the player: for a
            // chest taken at 10:00 with an AdsTimer of 4 hours, the button is active again from
            // 14:00 on.
            adButton.Active = AdChestShop.CanOpenForAd(chest);
        }
    }

    protected override void OnCreated()
    {
        // With an unknown id the place on the shelf stays empty: nothing is attached, and adButton
        // stays null, which keeps Update away from the missing chest.
        if (ChestsShop.Get(chestId) is not { } found)
        {
            Log.Error("Can not find Chest " + chestId);
            return;
        }

        chest = found;
        ActionButton singleButton = ButtonFor(chest, TryBuySingle);
        singleButton.Add(new TutorialAnchor(chest.Id));
        var goods = new Image("Shop/" + chest.Id, 310) { Anchor = At.Top, Margin = new Edges(0, Shelves.Board - 294, 0, 0), Pivot = At.Bottom };
        goods.Touch.Clicked += _ => ShowChances(goods);
        Object.Attach(new Image("Effects/glow", 560) { Anchor = At.Top, Margin = new Edges(0, Shelves.Board - 430, 0, 0), Tint = Palette.Gold.Fade(0.35f) });
        Object.Attach(goods);
        Object.Attach(new Label(Localize.Key("name_" + chest.Id), TextRoles.Value) { Anchor = At.Top, Margin = new Edges(0, Shelves.Board - 6, 0, 0) });
        // In the news line the prize goes before the advert: a chest that has both shows no
        // waiting time. With a Period of 10 and 3 chests opened since the last prize it says 10 -
        // 3 = 7. A null in the contents is a part left out.
        Object.Attach(new Column(16)
        {
            Anchor = At.Top,
            Width = 430,
            Margin = new Edges(0, Shelves.Board + 60, 0, 0),
            Content =
            [
                new Label("", TextRoles.SmallValue) { Height = 44, Color = Palette.Gold, Logic = [new AutoRefreshableText(GetNews)] },
                singleButton,
                chest.Config.BulkOffer is { } bulk
                    ? ButtonFor(new MultipleChestsPurchasable(chest), () => ChestsShop.TryBuyMultiple(chest), bulk.ChestsAmount)
                    : null,
                chest.Config.CanOpenForAd
                    ? adButton = ButtonFor(new AdShopChest(chest), () => AdChestShop.TryBuySingleForAd(chest), badge: new Badge())
                    : null,
            ],
        });
    }

    /// <summary>
    /// The type of the purchasable decides the price on the button: the chest's own, that of the
    /// bulk offer, or an advert. It has to match what buy does, as nothing here compares the two.
    /// </summary>
    private ActionButton ButtonFor(IPurchasable purchasable, Func<Task<bool>> buy, int amount = 1, Badge? badge = null) => new(clicked: () => buy().Forget())
    {
        Width = Length.Fill,
        Height = 124,
        Badge = badge,
        Content =
        [
            amount > 1 ? new Label($"{amount} x", TextRoles.Button) : null,
            new Price { Logic = [new PriceView(PriceFactory.PreparePriceFor(purchasable))] },
        ],
    };

    private Task<bool> TryBuySingle()
    {
        // Taken out before the purchase starts, so a preset serves one tap: another one, even
        // while the first purchase still runs, gets a drawn chest. A preset chest skips the draw
        // and so leaves the count towards the sure prize as it was.
        string? item = preset;
        preset = null;
        return item is null ? ChestsShop.TryBuySingle(chest) : PresetChestsShop.TryBuyPreset(chest, item);
    }

    /// <summary>How long the player has to wait for the best: the prize, or the next chest for an advert.</summary>
    private string GetNews() =>
        chest.Config.Guaranteed is not null ? Localize.Key("shop.chest.sure", GuaranteedRewards.NextGuaranteedRewardPeriod(chest))
        : chest.Config.CanOpenForAd && !AdChestShop.CanOpenForAd(chest)
            ? Localize.Key("shop.chest.wait", (AdChestShop.NextCollectTime(chest) - Time.CurrentTime).ToDaysHoursMinutesSecondsString())
            : "";

    private void ShowChances(Element goods)
    {
        goods.Swell();
        // Built at the first click and kept for later ones; the generator, too, works out the
        // weights only once for each config.
        chances ??= new Bubble(Localize.Key("shop.chest.chances")) { Content = [.. Generator.GetChances(chest).Select(Describe)] };
        chances.ShowAt(goods);
    }

    /// <summary>
    /// Chance runs from 0 to 1 and is shown as a whole number of hundredths: a weight of 30 out of
    /// 40 gives 0.75 and reads 75, while 0.003 reads 0.
    /// </summary>
    private static Row Describe((EquipmentGrade Grade, float Chance) grade) => new(18)
    {
        Width = 380,
        Content =
        [
            new Image("Ui/pill") { Width = 34, Height = 34, Tint = grade.Grade.Color() },
            new Label(grade.Grade.Name(), TextRoles.Name) { Width = Length.Fill, Align = At.Left },
            new Label(Localize.Key("shop.chest.chance", $"{grade.Chance * 100:0}"), TextRoles.Name),
        ],
    };
}
