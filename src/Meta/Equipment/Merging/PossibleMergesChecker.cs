using Brightloom.Vantra.Meta.Equipment.Materials;

namespace Brightloom.Vantra.Meta.Equipment.Merging;

/// <summary>Finds the items of which the player could make something better right now.</summary>
public interface IPossibleMergesChecker
{
    /// <summary>After every change of the inventory; whether there are any.</summary>
    event Action<bool>? PossibleMergesAvailable;

    /// <summary>By grade, type and set.</summary>
    IReadOnlyList<IEquipmentItem> GetMergeableItems();

    bool HasPossibleMerges() => GetMergeableItems().Count > 0;
}

/// <inheritdoc cref="IPossibleMergesChecker"/>
internal sealed class PossibleMergesChecker : IPossibleMergesChecker
{
    private readonly IInventory inventory;
    private readonly IMaterialsHolder materials;
    private readonly IMergeRequirementsProvider recipes;

    public PossibleMergesChecker(
        IInventory inventory, IEquipmentInventoryEventsEmitter events, IMaterialsHolder materials, IMergeRequirementsProvider recipes)
    {
        this.inventory = inventory;
        this.materials = materials;
        this.recipes = recipes;
        events.ItemAdded += (_, _) => Tell();
        events.ItemRemoved += (_, _) => Tell();
    }

    public event Action<bool>? PossibleMergesAvailable;

    public IReadOnlyList<IEquipmentItem> GetMergeableItems() =>
    [
        .. inventory.Items.Where(IsMergeable).OrderBy(item => item.Grade).ThenBy(item => item.Type).ThenBy(item => item.Id, StringComparer.Ordinal),
    ];

    private bool IsMergeable(IEquipmentItem item)
    {
        if (recipes.GetRequirementsFor(item) is not { } recipe)
        {
            return false;
        }

        int parts = inventory.Items.Count(other => other != item && recipe.IsAcceptable(other));
        int units = recipe.Part.Id is null ? materials.GetAmountOf(recipe.Part.Type, recipe.Part.Grade) : 0;
        return parts + units >= recipe.Count;
    }

    private void Tell()
    {
        if (PossibleMergesAvailable is not null)
        {
            PossibleMergesAvailable.Raise(GetMergeableItems().Count > 0);
        }
    }
}
