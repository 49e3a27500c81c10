/*
 * Fills one place around the hero for a single equipment type and keeps it in step with the
 * outfit. Outfit and level events lead to Show, which reads the outfit again and switches between
 * the empty cell and the cell of the worn item. The same item, or null, goes on to the arrow's
 * component, which asks the upgrader whether the next level is possible and asks again when the
 * wallet or the designs change.
 */
using System.Numerics;
using Brightloom.Engine.Motion;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Equipment.Materials;
using Brightloom.Vantra.Meta.Equipment.Outfit;
using Brightloom.Vantra.Meta.Equipment.Upgrades;

namespace Brightloom.Vantra.Meta.Equipment.Wardrobe;

/// <summary>One of the places around the hero: what he wears there, or that there is room.</summary>
internal sealed class OutfitItemIndicator(EquipmentType type) : Component
{
    private readonly Cell free = new()
    {
        Interactable = false,
        Content = [new Image($"EquipTypes/{type}", 92) { Opacity = 0.45f }],
    };

    private readonly EquipmentUpgradeAvailableIndicator upgradeIndicator = new();
    private MergeableItemView view = null!;

    [Inject]
    private IOutfit Outfit { get; set; } = null!;

    [Inject]
    private IOutfitEventsEmitter Events { get; set; } = null!;

    [Inject]
    private IEquipmentUpgradedEventEmitter Upgrades { get; set; } = null!;

    [Inject]
    private IEquipmentDeLeveledEventEmitter DeLevels { get; set; } = null!;

    [Inject]
    private IWindowBuilder Windows { get; set; } = null!;

    protected override void OnCreated()
    {
        // Made here because a field initializer can't use the instance's Windows. The cast holds
        // since Show gives this view nothing but an IEquipmentItem.
        view = new MergeableItemView(item => Windows.Open(new EquipmentInfoWindow.Options((IEquipmentItem)item)));
        Object.Attach(free);
        Object.Attach(view);
        Object.Attach(new Icon("Wardrobe/raise", 72) { Anchor = At.TopRight, Margin = new Edges(0, 14, -18, 0), BlocksInput = false, Logic = [upgradeIndicator] });
        Events.ItemPutOn += Show;
        Events.ItemTakenOff += Show;
        Upgrades.ItemUpgraded += Show;
        DeLevels.ItemDeLeveled += Show;
        // The events tell only of changes, so the present state is drawn once by hand. It comes
        // after the attaching because the arrow's InitWith uses its Object.
        Show();
    }

    protected override void OnDestroyed()
    {
        Events.ItemPutOn -= Show;
        Events.ItemTakenOff -= Show;
        Upgrades.ItemUpgraded -= Show;
        DeLevels.ItemDeLeveled -= Show;
    }

    private void Show(IEquipmentItem changed)
    {
        // The changed item serves only for its type. What is drawn comes from the outfit, so
        // upgrading an unworn item of this type just redraws the worn one.
        if (changed.Type == type)
        {
            Show();
        }
    }

    private void Show()
    {
        IEquipmentItem? item = Outfit.Get(type);
        free.Active = item is null;
        view.Active = item is not null;
        if (item is not null)
        {
            view.InitWith(item);
        }

        upgradeIndicator.InitWith(item);
    }
}

/// <summary>An arrow that bounces while the player can pay for the next level of an item.</summary>
internal sealed class EquipmentUpgradeAvailableIndicator : Component
{
    private const float BounceValue = -14;
    private const float Duration = 0.45f;
    private IEquipmentItem? item;

    [Inject]
    private IWalletEventsEmitter Wallet { get; set; } = null!;

    [Inject]
    private IDraftsEventEmitter Drafts { get; set; } = null!;

    [Inject]
    private IEquipmentUpgrader Upgrader { get; set; } = null!;

    /// <param name="newItem">Null for none.</param>
    public void InitWith(IEquipmentItem? newItem)
    {
        item = newItem;
        Check();
    }

    protected override void OnCreated()
    {
        // Heard from creation to destruction rather than only while enabled, so that a hidden
        // arrow can come back when the player gets richer.
        Wallet.AccountValueChanged += OnWallet;
        Drafts.DesignsAmountChanged += OnDrafts;
        Check();
    }

    protected override void OnDestroyed()
    {
        Wallet.AccountValueChanged -= OnWallet;
        Drafts.DesignsAmountChanged -= OnDrafts;
    }

    protected override void OnEnabled() => ((Element)Object).MoveTo(new Vector2(0, BounceValue)).For(Duration).Yoyo().Unscaled();

    protected override void OnDisabled()
    {
        // Stopping comes first, then the reset, so that the next bounce starts from zero and not
        // from wherever this one was cut off.
        Object.StopTweens();
        ((Element)Object).Offset = Vector2.Zero;
    }

    private void OnWallet(AccountChangedArgs change) => Check();

    private void OnDrafts(DesignsAmountChangedArgs change) => Check();

    private void Check() => Object.Active = item is not null && Upgrader.GetUpgradeStatusFor(item).CanBeUpgraded;
}
