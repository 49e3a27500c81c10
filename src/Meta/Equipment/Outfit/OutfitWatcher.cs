using Brightloom.Vantra.Meta.Equipment.Merging;
using Keystave.Commands;

namespace Brightloom.Vantra.Meta.Equipment.Outfit;

/// <summary>The hero wears only what the player owns, and what became of it.</summary>
[Standalone]
internal sealed class OutfitWatcher
{
    public OutfitWatcher(
        IOutfit outfit,
        IOutfitEventsEmitter outfitEvents,
        IEquipmentInventoryEventsEmitter inventory,
        IEquipmentMergeEventsEmitter merges,
        IEquipmentDowngradeEventsEmitter downgrades,
        IInventoryViewRefreshRequester views)
    {
        inventory.ItemRemoved += (item, reason) =>
        {
            // What was merged or taken apart is followed by what came of it.
            if (reason is not (RemovingType.Merge or RemovingType.Downgrade) && outfit.Get(item.Type) == item)
            {
                outfit.TakeOff(item.Type);
            }
        };
        merges.EquipMerged += (merged, merging) =>
        {
            if (outfit.Get(merged.Type) is { } worn && (worn == merging.PrimaryItem || merging.AdditionalItems.Contains(worn)))
            {
                outfit.PutOn(merged);
            }
        };
        downgrades.EquipDowngraded += (item, result) =>
        {
            if (outfit.Get(item.Type) == item)
            {
                outfit.PutOn(result.PrimaryItem);
            }
        };
        outfitEvents.ItemPutOn += _ => views.RequestRefresh();
        outfitEvents.ItemTakenOff += _ => views.RequestRefresh();
    }
}

/// <summary>Lets the views of the inventory choose anew what they show.</summary>
public interface IInventoryViewRefreshRequester
{
    event Action? RefreshRequested;

    void RequestRefresh();
}

/// <inheritdoc cref="IInventoryViewRefreshRequester"/>
internal sealed class InventoryViewRefreshRequester : IInventoryViewRefreshRequester
{
    public event Action? RefreshRequested;

    public void RequestRefresh() => RefreshRequested.Raise();
}
