using Brightloom.Vantra.Meta.Equipment.Materials;
using Brightloom.Vantra.Meta.Equipment.Server;
using Brightloom.Vantra.Meta.Equipment.Upgrades;

namespace Brightloom.Vantra.Meta.Equipment.Merging;

/// <summary>Makes an item of the next grade out of several.</summary>
public interface IEquipmentMerger
{
    /// <summary>
    /// The new item has the level of the primary one. What the levels of the others have cost is owed to the player from then
    /// on: call <see cref="IEquipmentDeLeveler.GiveRefunds"/> once they have seen the new item.
    /// </summary>
    /// <returns>Null if the parts don't fit the recipe, or aren't all the player's; then nothing has changed.</returns>
    Task<IEquipmentItem?> PerformMerge(MergingEquipment merging);
}

/// <summary>What is put together.</summary>
/// <param name="PrimaryItem">The one that gets better.</param>
public sealed record MergingEquipment(IEquipmentItem PrimaryItem, IReadOnlyList<IMergeableItem> AdditionalItems);

public interface IEquipmentMergeEventsEmitter
{
    /// <summary>The new item, and what was used up for it.</summary>
    event Action<IEquipmentItem, MergingEquipment>? EquipMerged;
}

/// <inheritdoc cref="IEquipmentMerger"/>
internal sealed class EquipmentMerger(
    IMergeRequirementsProvider recipes,
    IMergeableItemContainer container,
    IEquipmentFactory factory,
    IEquipmentDeLeveler deLeveler,
    IServerApi server) : IEquipmentMerger, IEquipmentMergeEventsEmitter
{
    public event Action<IEquipmentItem, MergingEquipment>? EquipMerged;

    public async Task<IEquipmentItem?> PerformMerge(MergingEquipment merging)
    {
        (IEquipmentItem primary, IReadOnlyList<IMergeableItem> parts) = merging;
        if (recipes.GetRequirementsFor(primary) is not { } recipe
            || parts.Count != recipe.Count
            || !parts.All(recipe.IsAcceptable)
            || !container.Owns([primary, .. parts]))
        {
            return null;
        }

        RequestResult<MergeEquipmentResponse> answer = await server.Execute(new MergeEquipmentRequest(primary, parts));
        if (!answer.IsOk || !container.Owns([primary, .. parts]))
        {
            return null;
        }

        // All in one frame, so that a save has either the parts or what came of them.
        container.Spend(primary, RemovingType.Merge);
        foreach (IMergeableItem part in parts)
        {
            container.Spend(part, RemovingType.Merge);
        }

        IEquipmentItem merged = factory.Prepare(answer.Content!.NewEquipmentId, primary.Level);
        container.Add(merged, AddingType.Merge);
        EquipMerged.Raise(merged, merging);
        deLeveler.DeLevel([.. parts.OfType<IEquipmentItem>()]);
        return merged;
    }
}

/// <summary>What the player owns of all that can be merged: items in the inventory, materials in heaps.</summary>
public interface IMergeableItemContainer
{
    /// <summary>All of these at once.</summary>
    bool Owns(IReadOnlyList<IMergeableItem> items);

    void Spend(IMergeableItem item, RemovingType reason);

    void Add(IMergeableItem item, AddingType reason);

    /// <summary>Something that fits, to be shown. Nobody owns it.</summary>
    IMergeableItem GetItem(MergeableItemDescription description);
}

/// <inheritdoc cref="IMergeableItemContainer"/>
internal sealed class MergeableItemContainer(
    IInventory inventory, IEquipmentFactory factory, IMaterialsHolder materials, IMaterialFactory materialFactory) : IMergeableItemContainer
{
    public bool Owns(IReadOnlyList<IMergeableItem> items)
    {
        IEquipmentItem[] equipment = [.. items.OfType<IEquipmentItem>()];
        return equipment.Distinct().Count() == equipment.Length
            && equipment.All(inventory.Items.Contains)
            && items.Except(equipment).Distinct().All(
                material => materials.CanSpend(material.Type, material.Grade, items.Count(item => item.Equals(material))));
    }

    public void Spend(IMergeableItem item, RemovingType reason)
    {
        if (item is IEquipmentItem equipment)
        {
            inventory.Remove(equipment, reason);
        }
        else
        {
            materials.Spend(item.Type, item.Grade, 1);
        }
    }

    public void Add(IMergeableItem item, AddingType reason)
    {
        if (item is IEquipmentItem equipment)
        {
            inventory.Add(equipment, reason);
        }
        else
        {
            materials.Add(item.Type, item.Grade, 1);
        }
    }

    public IMergeableItem GetItem(MergeableItemDescription description) => description.Id is { } id
        ? factory.Prepare(id, 1)
        : materialFactory.PrepareMaterial(description.Grade, description.Type);
}
