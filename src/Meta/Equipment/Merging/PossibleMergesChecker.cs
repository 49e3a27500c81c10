using Brightloom.Vantra.Meta.Equipment.Materials;

namespace Brightloom.Vantra.Meta.Equipment.Merging;

/// <summary>Finds the items of which the player could make something better right now.</summary>
public interface IPossibleMergesChecker
{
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

    /// <summary>Several views ask for the same; null after each change of what they are made of.</summary>
    private IReadOnlyList<IEquipmentItem>? found;

    public PossibleMergesChecker(
        IInventory inventory,
        IEquipmentInventoryEventsEmitter inventoryEvents,
        IMaterialsHolder materials,
        IMaterialsEventEmitter materialsEvents,
        IMergeRequirementsProvider recipes)
    {
        this.inventory = inventory;
        this.materials = materials;
        this.recipes = recipes;
        inventoryEvents.ItemAdded += (_, _) => found = null;
        inventoryEvents.ItemRemoved += (_, _) => found = null;
        materialsEvents.MaterialsAmountChanged += _ => found = null;
    }

    public IReadOnlyList<IEquipmentItem> GetMergeableItems() => found ??= Find();

    private IEquipmentItem[] Find()
    {
        // What holds for one item holds for all copies of it: of thousands of items there are a few hundred different ones.
        ILookup<string, IEquipmentItem> copies = inventory.Items.ToLookup(item => item.Id);
        Dictionary<(EquipmentGrade Grade, EquipmentType Type), int> kinds = inventory.Items.CountBy(item => (item.Grade, item.Type)).ToDictionary();
        return
        [
            .. copies.Where(model => IsMergeable(model.First()))
                .SelectMany(model => model)
                .OrderBy(item => item.Grade).ThenBy(item => item.Type).ThenBy(item => item.Set),
        ];

        bool IsMergeable(IEquipmentItem item)
        {
            if (recipes.GetRequirementsFor(item) is not { } recipe)
            {
                return false;
            }

            (string? id, EquipmentGrade grade, EquipmentType type) = recipe.Part;
            int parts = id is null ? kinds.GetValueOrDefault((grade, type)) + materials.GetAmountOf(type, grade) : copies[id].Count();
            return parts - (recipe.IsAcceptable(item) ? 1 : 0) >= recipe.Count;
        }
    }
}
