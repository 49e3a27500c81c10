namespace Brightloom.Vantra.Meta.Equipment;

/// <summary>What an item gives the hero who wears it.</summary>
public readonly record struct PlayerStats(PlayerStatsType Type, int Value);

public interface IEquipmentStatsProvider
{
    /// <summary>At the item's level.</summary>
    PlayerStats GetStatsFor(IEquipmentItem item);
}

/// <inheritdoc cref="IEquipmentStatsProvider"/>
internal sealed class EquipmentStatsProvider(IEquipmentStatsConfig config) : IEquipmentStatsProvider
{
    public PlayerStats GetStatsFor(IEquipmentItem item) => new(GetStatsType(item.Type), config.GetCurrentItemStatValue(item));

    private static PlayerStatsType GetStatsType(EquipmentType type) =>
        type is EquipmentType.Weapon or EquipmentType.Necklace or EquipmentType.Gloves ? PlayerStatsType.Attack : PlayerStatsType.Health;
}

public interface IEquipmentMaxLevelProvider
{
    /// <summary>0 for an item that has no limit.</summary>
    int GetMaxLevelFor(IEquipmentItem item);
}

/// <inheritdoc cref="IEquipmentMaxLevelProvider"/>
internal sealed class EquipmentMaxLevelProvider(IEquipmentStatsConfig config) : IEquipmentMaxLevelProvider
{
    public int GetMaxLevelFor(IEquipmentItem item) => config.GetItemMaxLevel(item);
}

/// <summary>What the items of each grade and type give, and how far they can be upgraded. A single item may have a row of its own.</summary>
[Config("equipment_levels", typeof(EquipmentStatsConfig))]
public interface IEquipmentStatsConfig
{
    /// <summary>0 for an item that the table leaves out.</summary>
    int GetCurrentItemStatValue(IEquipmentItem item);

    /// <inheritdoc cref="GetCurrentItemStatValue"/>
    int GetItemMaxLevel(IEquipmentItem item);
}

/// <inheritdoc cref="IEquipmentStatsConfig"/>
public sealed class EquipmentStatsConfig : CsvConfigFile<EquipmentStatsConfig.Record>, IEquipmentStatsConfig
{
    private readonly Dictionary<string, Record> records = [];

    public int GetCurrentItemStatValue(IEquipmentItem item) =>
        Find(item) is { } record ? record.Base + (record.LevelUp * (Math.Min(item.Level, record.MaxLevel) - 1)) : 0;

    public int GetItemMaxLevel(IEquipmentItem item) => Find(item)?.MaxLevel ?? 0;

    protected override void ProcessInternal(Record record) => records[record.Id] = record;

    private Record? Find(IEquipmentItem item) => records.GetValueOrDefault(item.Id) ?? records.GetValueOrDefault(item.Id[..7]);

    public sealed class Record : ICsvRecord
    {
        /// <summary>Of one item ("norm.wp.001") or of all sets ("norm.wp").</summary>
        public string Id { get; set; } = "";

        /// <summary>At level 1.</summary>
        public int Base { get; set; }

        /// <summary>More with each further level.</summary>
        public int LevelUp { get; set; }

        public int MaxLevel { get; set; }
    }
}
