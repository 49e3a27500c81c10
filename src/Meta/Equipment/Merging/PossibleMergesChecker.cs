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
internal sealed class PossibleMergesChecker(IInventory inventory, IMaterialsHolder materials, IMergeRequirementsProvider recipes)
    : IPossibleMergesChecker
{
    public IReadOnlyList<IEquipmentItem> GetMergeableItems()
    {
        // What holds for one item holds for all copies of it: of thousands of items there are a few hundred different ones.
        IGrouping<string, IEquipmentItem>[] models = [.. inventory.Items.GroupBy(item => item.Id)];
        return
        [
            .. models.Where(copies => IsMergeable(copies.First(), models))
                .SelectMany(copies => copies)
                .OrderBy(item => item.Grade).ThenBy(item => item.Type).ThenBy(item => item.Set),
        ];
    }

    private bool IsMergeable(IEquipmentItem item, IGrouping<string, IEquipmentItem>[] models)
    {
        if (recipes.GetRequirementsFor(item) is not { } recipe)
        {
            return false;
        }

        int parts = models.Where(copies => recipe.IsAcceptable(copies.First())).Sum(copies => copies.Count()) - (recipe.IsAcceptable(item) ? 1 : 0);
        int units = recipe.Part.Id is null ? materials.GetAmountOf(recipe.Part.Type, recipe.Part.Grade) : 0;
        return parts + units >= recipe.Count;
    }
}
