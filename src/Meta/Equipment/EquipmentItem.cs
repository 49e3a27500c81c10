namespace Brightloom.Vantra.Meta.Equipment;

/// <summary>What can take part in a merge: an item, or one unit of a material.</summary>
public interface IMergeableItem
{
    string Id { get; }

    /// <summary>A picture by its name, as all icons.</summary>
    string Icon { get; }

    /// <summary>A small sign on its cell: the type of an item, the seal of a material. Null for none.</summary>
    string? TypeIcon { get; }

    EquipmentType Type { get; }

    EquipmentGrade Grade { get; }

    /// <summary>A merge can make the next grade of it.</summary>
    bool IsUpgradeable { get; }
}

/// <summary>One item that the player owns. Two of the same id are two items.</summary>
public interface IEquipmentItem : IMergeableItem
{
    int Level { get; }

    /// <summary>Items of one set were made by the same hand.</summary>
    int Set { get; }
}

/// <inheritdoc cref="IEquipmentItem"/>
public sealed class EquipmentItem(string id, string icon, string? typeIcon, int level) : IEquipmentItem
{
    public string Id => id;

    public string Icon => icon;

    public string? TypeIcon => typeIcon;

    public int Level { get; internal set; } = level;

    public EquipmentType Type { get; } = EquipmentExtensions.ParseType(id);

    public EquipmentGrade Grade { get; } = EquipmentExtensions.ParseGrade(id);

    public int Set { get; } = EquipmentExtensions.ParseSet(id);

    public bool IsUpgradeable => !Grade.IsMax();

    public override string ToString() => $"{Id} of level {Level}";
}

public static class EquipmentItemExtensions
{
    /// <summary>The id of the model, which all grades share: "wp.001".</summary>
    public static string TypeAndSet(this IEquipmentItem item) => EquipmentExtensions.GetTypeAndSet(item.Id);

    /// <summary>In the player's language; the same for all grades.</summary>
    public static string Name(this IEquipmentItem item) => EquipmentName(item.Id);

    public static string EquipmentName(string equipId) => Localize.Key(EquipmentExtensions.GetTypeAndSet(equipId));

    public static string Description(this IEquipmentItem item) => Localize.Key("info_" + item.TypeAndSet());
}

/// <summary>Makes items. Nobody owns them before they are in the <see cref="IInventory"/>.</summary>
public interface IEquipmentFactory
{
    IEquipmentItem Prepare(string id, int level);

    IEquipmentItem Prepare(EquipmentGrade grade, EquipmentType type, int set, int level) =>
        Prepare(EquipmentExtensions.GetIdFor(type, grade, set), level);
}

/// <inheritdoc cref="IEquipmentFactory"/>
internal sealed class EquipmentFactory(IEquipmentIconsProvider icons) : IEquipmentFactory
{
    public IEquipmentItem Prepare(string id, int level) =>
        new EquipmentItem(id, icons.GetIconFor(id), icons.GetIconFor(EquipmentExtensions.ParseType(id), withBackground: false), level);
}
