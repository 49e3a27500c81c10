/*
 * Decides whether the player should be alerted about equipment, and says when to ask again. It
 * keeps no result: events of outfit, inventory, wallet and designs all raise AlerterUpdated, and
 * Alerted is worked out from the current state at each reading.
 */
using Brightloom.Framework.Alerter;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Equipment.Materials;
using Brightloom.Vantra.Meta.Equipment.Outfit;
using Brightloom.Vantra.Meta.Equipment.Upgrades;

namespace Brightloom.Vantra.Meta.Equipment.Wardrobe;

/// <summary>Calls for the player when the hero could wear something better, or could have what he wears upgraded.</summary>
[Alert]
public sealed class EmptyInventorySlotAlerter : IAlerter
{
    private readonly IInventory inventory;
    private readonly IOutfit outfit;
    private readonly IEquipmentViewAlerter items;
    private readonly IEquipmentUpgrader upgrader;

    public EmptyInventorySlotAlerter(
        IInventory inventory,
        IOutfit outfit,
        IEquipmentViewAlerter items,
        IEquipmentUpgrader upgrader,
        IOutfitEventsEmitter outfitEvents,
        IEquipmentInventoryEventsEmitter inventoryEvents,
        IWalletEventsEmitter wallet,
        IDraftsEventEmitter drafts)
    {
        (this.inventory, this.outfit, this.items, this.upgrader) = (inventory, outfit, items, upgrader);
        outfitEvents.ItemPutOn += _ => AlerterUpdated.Raise();
        outfitEvents.ItemTakenOff += _ => AlerterUpdated.Raise();
        inventoryEvents.ItemAdded += (_, _) => AlerterUpdated.Raise();
        inventoryEvents.ItemRemoved += (_, _) => AlerterUpdated.Raise();
        // Gold and designs matter because an upgrade needs enough of both; a change in either can
        // turn the alert on or off.
        wallet.AccountValueChanged += _ => AlerterUpdated.Raise();
        drafts.DesignsAmountChanged += _ => AlerterUpdated.Raise();
    }

    public event Action? AlerterUpdated;

    public string Id => "EmptySlot";

    /// <summary>
    /// Items in the inventory are judged by the view alerter, upgrades are looked for on worn items
    /// alone. One hit is enough, and the outfit isn't examined if the inventory already has one.
    /// </summary>
    public bool Alerted =>
        inventory.Items.Any(items.IsAlerted) || outfit.GetAll().Any(item => upgrader.GetUpgradeStatusFor(item).CanBeUpgraded);
}
