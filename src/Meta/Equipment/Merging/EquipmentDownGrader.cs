using Brightloom.Vantra.Meta.Equipment.Materials;
using Brightloom.Vantra.Meta.Equipment.Upgrades;

namespace Brightloom.Vantra.Meta.Equipment.Merging;

/// <summary>Undoes the merges that led from a main grade to one of its steps: epic +2 becomes epic again.</summary>
public interface IEquipmentDownGrader
{
    /// <summary>What would come of it; null for an item of a main grade.</summary>
    EquipmentDowngradedResources? GetDownGradeStatusFor(IEquipmentItem item);

    /// <summary>
    /// Nothing happens if it isn't possible. What the item's levels have cost is owed to the player from then on: call
    /// <see cref="IEquipmentDeLeveler.GiveRefunds"/> to show it.
    /// </summary>
    void PerformDowngrade(IEquipmentItem item);
}

/// <param name="PrimaryItem">The same item in the main grade, at level 1.</param>
/// <param name="AdditionalItems">The parts that the merges have used up, as materials.</param>
public sealed record EquipmentDowngradedResources(IEquipmentItem PrimaryItem, IReadOnlyList<MaterialItem> AdditionalItems);

public interface IEquipmentDowngradeEventsEmitter
{
    /// <summary>The item that is gone, and what came of it.</summary>
    event Action<IEquipmentItem, EquipmentDowngradedResources>? EquipDowngraded;
}

/// <inheritdoc cref="IEquipmentDownGrader"/>
internal sealed class EquipmentDownGrader(
    IMergeRequirementsProvider recipes,
    IMergeableItemContainer container,
    IEquipmentFactory factory,
    IMaterialFactory materials,
    IEquipmentDeLeveler deLeveler) : IEquipmentDownGrader, IEquipmentDowngradeEventsEmitter
{
    public event Action<IEquipmentItem, EquipmentDowngradedResources>? EquipDowngraded;

    public EquipmentDowngradedResources? GetDownGradeStatusFor(IEquipmentItem item)
    {
        if (item.Grade.IsMain())
        {
            return null;
        }

        var parts = new List<MaterialItem>();
        IEquipmentItem lower = item;
        while (!lower.Grade.IsMain())
        {
            lower = factory.Prepare(lower.Grade - 1, item.Type, item.Set, level: 1);
            MergeRequirements recipe = recipes.GetRequirementsFor(lower)!;
            parts.AddRange(Enumerable.Repeat(materials.PrepareMaterial(recipe.Part.Grade, recipe.Part.Type), recipe.Count));
        }

        return new EquipmentDowngradedResources(lower, parts);
    }

    public void PerformDowngrade(IEquipmentItem item)
    {
        if (GetDownGradeStatusFor(item) is not { } result || !container.Owns([item]))
        {
            return;
        }

        container.Spend(item, RemovingType.Downgrade);
        foreach (IMergeableItem part in result.AdditionalItems)
        {
            container.Add(part, AddingType.Downgrade);
        }

        container.Add(result.PrimaryItem, AddingType.Downgrade);
        EquipDowngraded.Raise(item, result);
        deLeveler.DeLevel(item);
    }
}
