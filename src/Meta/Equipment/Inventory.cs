using System.Globalization;

namespace Brightloom.Vantra.Meta.Equipment;

/// <summary>All equipment that the player owns, what he wears included.</summary>
public interface IInventory
{
    /// <summary>In the order in which they came. It changes with the inventory: walk a copy while you add or remove.</summary>
    IReadOnlyList<IEquipmentItem> Items { get; }

    void Add(IEquipmentItem item, AddingType reason);

    void Remove(IEquipmentItem item, RemovingType reason);

    /// <summary>The first item with this id; null if there is none.</summary>
    IEquipmentItem? Get(string id);

    /// <summary>It costs nothing here: players pay for it at the <see cref="Upgrades.IEquipmentUpgrader"/>.</summary>
    void SetLevel(IEquipmentItem item, int level);
}

/// <summary>Why an item came.</summary>
public enum AddingType
{
    Simple = 0,
    Downgrade = 1,
    Merge = 2,
    Reward = 3,
    Debug = 4,
}

/// <summary>Why an item went.</summary>
public enum RemovingType
{
    Simple = 0,
    Downgrade = 1,
    Merge = 2,
    Debug = 3,
}

public interface IEquipmentInventoryEventsEmitter
{
    event Action<IEquipmentItem, AddingType>? ItemAdded;

    event Action<IEquipmentItem, RemovingType>? ItemRemoved;
}

/// <inheritdoc cref="IInventory"/>
[Saveable(typeof(IInventory), typeof(IEquipmentInventoryEventsEmitter))]
internal sealed class Inventory(IEquipmentFactory factory)
    : Saveable<EquipmentInventorySaveData>, IInventory, IEquipmentInventoryEventsEmitter
{
    private readonly List<IEquipmentItem> items = [];

    /// <summary>What this build can't read: it stays in the save for one that does.</summary>
    private readonly List<string> unknown = [];

    public event Action<IEquipmentItem, AddingType>? ItemAdded;

    public event Action<IEquipmentItem, RemovingType>? ItemRemoved;

    public IReadOnlyList<IEquipmentItem> Items => items;

    public void Add(IEquipmentItem item, AddingType reason)
    {
        items.Add(item);
        ItemAdded.Raise(item, reason);
        ScheduleSave();
    }

    public void Remove(IEquipmentItem item, RemovingType reason)
    {
        items.Remove(item);
        ItemRemoved.Raise(item, reason);
        ScheduleSave();
    }

    public IEquipmentItem? Get(string id) => items.Find(item => item.Id == id);

    public void SetLevel(IEquipmentItem item, int level)
    {
        ((EquipmentItem)item).Level = level;
        ScheduleSave();
    }

    protected override EquipmentInventorySaveData Serialize() => new()
    {
        Items = [.. items.Select(item => string.Create(CultureInfo.InvariantCulture, $"{item.Id}_{item.Level}")), .. unknown],
    };

    protected override void Deserialize(EquipmentInventorySaveData save, DateTime lastSaveTime)
    {
        foreach (string entry in save.Items)
        {
            if (Restore(entry) is { } item)
            {
                items.Add(item);
            }
            else
            {
                Log.Error($"The inventory has an item \"{entry}\" that this version can't read.");
                unknown.Add(entry);
            }
        }
    }

    private IEquipmentItem? Restore(string entry) =>
        entry.Split('_') is [{ Length: >= 7 } id, var level]
        && int.TryParse(level, NumberStyles.None, CultureInfo.InvariantCulture, out int number)
            ? factory.Prepare(id, Math.Max(1, number))
            : null;
}

public sealed class EquipmentInventorySaveData : SaveComponent
{
    public override string Name => "Equip";

    /// <summary>Id and level of each item: "norm.wp.001_7".</summary>
    public List<string> Items { get; set => field = value ?? []; } = [];
}
