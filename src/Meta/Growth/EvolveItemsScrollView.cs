using Brightloom.Engine.Frame;
using Brightloom.Engine.Tasks;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Framework.Tutorial;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Experience;
using Brightloom.Vantra.Style.Audio;

namespace Brightloom.Vantra.Meta.Growth;

/// <summary>Fills the loom with its rows, from the first at the bottom to the last at the top, and sells them.</summary>
public sealed class EvolveItemsScrollView : Component, IUpdated
{
    private const float ScrollSeconds = 0.3f;
    private readonly EvolveBubble bubble = new();
    private List<EvolveScrollCell> rows = [];
    private ScrollList<EvolveItemCellView> list = null!;
    private bool isOfferDue;

    [Inject]
    private EvolveItems Items { get; set; } = null!;

    [Inject]
    private IWalletEventsEmitter WalletEvents { get; set; } = null!;

    [Inject]
    private IPlayerLevelEventsEmitter LevelEvents { get; set; } = null!;

    [Inject]
    private IPriceFactory Prices { get; set; } = null!;

    [Inject]
    private ISoundProvider Sounds { get; set; } = null!;

    [Inject]
    private Waits Waits { get; set; } = null!;

    /// <summary>The row that is for sale, in the order of the list; the last one when all are bought.</summary>
    private int Latest => Math.Max(0, rows.Count - 1 - rows.Count(row => row.Stat.IsBought));

    /// <summary>Where the player finds something: a perk may wait far below the latest row.</summary>
    private int Offered
    {
        get
        {
            int perk = rows.FindIndex(row => row.Perk is not null && Items.IsNextToBuy(row.Perk));
            return perk < 0 || rows.Exists(row => Items.IsNextToBuy(row.Stat)) ? Latest : rows.Count - 1 - perk;
        }
    }

    /// <summary>Offers what the player could have now until they buy it or leave, wherever they tap.</summary>
    public void KeepOffering()
    {
        Offer();
        bubble.BlocksHiding = true;
    }

    public void Update(FrameClock clock)
    {
        // Not beneath a window, where nobody could answer.
        if (isOfferDue && FindOffer() is var next && (next is null || list.Canvas!.Ui.CanReach(next.Stat)))
        {
            Offer();
        }
    }

    protected override void OnCreated()
    {
        rows = [.. Items.ListCells()];
        list = Object.Attach(new ScrollList<EvolveItemCellView>(() => new EvolveItemCellView(Items, Explain), Show)
        {
            Width = Length.Fill,
            Height = Length.Fill,
            CellLength = EvolveItemCellView.Tall,
            Count = rows.Count,
        });
        list.Scrolled += bubble.Hide;
        bubble.BuyClicked += item => Buy(item).Forget();
        WalletEvents.AccountValueChanged += OnWalletChanged;
        LevelEvents.LevelUp += OnLevelUp;
    }

    protected override void OnEnabled()
    {
        list.ScrollToIndex(Offered, seconds: 0);
        list.LayOutNow();
        isOfferDue = true;
    }

    protected override void OnDisabled()
    {
        isOfferDue = false;
        bubble.Hide();
    }

    protected override void OnDestroyed()
    {
        WalletEvents.AccountValueChanged -= OnWalletChanged;
        LevelEvents.LevelUp -= OnLevelUp;
    }

    private void Show(EvolveItemCellView cell, int index)
    {
        // The window grew: what the bubble points at may be another row now.
        bubble.Hide();
        cell.Show(rows[^(index + 1)]);
    }

    private void OnWalletChanged(AccountChangedArgs change) => Refresh();

    private void OnLevelUp(int level) => Refresh();

    private void Refresh()
    {
        foreach (EvolveItemCellView cell in list.Cells)
        {
            cell.Refresh();
        }
    }

    private EvolveItemCellView? FindOffer() => list.Cells.FirstOrDefault(cell => Items.IsNextToBuy(cell.Row!.Stat));

    /// <summary>Offers what the player could have now.</summary>
    private void Offer()
    {
        isOfferDue = false;
        if (FindOffer() is { } next)
        {
            Explain(next.Row!.Stat, next.Stat);
        }
    }

    private void Explain(EvolveScrollCellItem item, Element place) =>
        bubble.Show(item, place, Items.CanBeBought(item) ? Prices.PreparePriceFor(item.Purchasable) : null, Items.IsLockedByLevel(item));

    /// <summary>The cloth moves on by a row, so that the next one is offered at the same place.</summary>
    private async Task Buy(EvolveScrollCellItem item)
    {
        if (!await Items.TryBuy(item))
        {
            return;
        }

        bubble.BlocksHiding = false;
        bubble.Hide();
        Sounds.TryPlaySound("evolve");
        Refresh();
        if (list.Cells.FirstOrDefault(cell => cell.Row!.Stat == item || cell.Row.Perk == item) is not { } cell)
        {
            return;
        }

        if (cell.Row!.Perk == item)
        {
            _ = cell.Perk.Swell(1.3f);
            return;
        }

        cell.Weave();
        _ = cell.Stat.Swell();
        await Waits.UnscaledSeconds(EvolveItemCellView.WeavingSeconds, Object.Lifetime);
        _ = list.ScrollToIndex(Latest, ScrollSeconds);
        await Waits.UnscaledSeconds(ScrollSeconds + 0.05f, Object.Lifetime);
        isOfferDue = Object.IsActive;
    }
}

/// <summary>Tells what something at the loom gives, and sells it when it is its turn.</summary>
internal sealed class EvolveBubble : Bubble
{
    private readonly Label value = new("", TextRoles.Heading) { Color = Palette.Gold };
    private readonly PriceView price = new(new FreePrice());
    private readonly Label level = new("", TextRoles.SmallValue) { Color = Palette.Gold };
    private readonly Row padlock;
    private readonly ActionButton buyButton;
    private EvolveScrollCellItem? item;

    public EvolveBubble()
    {
        buyButton = new ActionButton(clicked: () => BuyClicked?.Invoke(item!))
        {
            Tone = ButtonTone.Call,
            Width = 380,
            Content = [new Price { Logic = [price] }],
            Logic = [new TutorialAnchor("evo_buy")],
        };
        Attach(value);
        Attach(padlock = new Row(12) { Content = [new Icon("Ui/lock", 48), level] });
        Attach(buyButton);
    }

    public event Action<EvolveScrollCellItem>? BuyClicked;

    /// <param name="cost">Null for what isn't for sale now.</param>
    /// <param name="isLocked">The player must reach its level first.</param>
    public void Show(EvolveScrollCellItem shown, Element place, IPrice? cost, bool isLocked)
    {
        item = shown;
        Title = shown.Name;
        Text = shown.Description;
        value.Text = shown.Value;
        level.Text = Localize.Key("evolve.level", shown.RequiredLevel);
        padlock.Active = isLocked;
        buyButton.Active = cost is not null;
        ShowAt(place);
        if (cost is not null)
        {
            price.InitWith(cost);
        }
    }
}
