namespace Brightloom.Vantra.Meta.Equipment.Upgrades;

/// <summary>What each level costs, the same for all equipment.</summary>
[Config("equipment_upgrade_cost", typeof(EquipmentUpgradeConfig))]
public interface IEquipmentUpgradeConfig
{
    /// <summary>For the level after this one; null if the table ends before.</summary>
    EquipmentUpgradeRequirements? GetNeededResourcesFor(int level);
}

/// <param name="SoftNeeded">Gold.</param>
/// <param name="Designs">Of the item's type.</param>
public sealed record EquipmentUpgradeRequirements(int SoftNeeded, int Designs);

/// <inheritdoc cref="IEquipmentUpgradeConfig"/>
public sealed class EquipmentUpgradeConfig : CsvConfigFile<EquipmentUpgradeConfig.EquipUpgrade>, IEquipmentUpgradeConfig
{
    private readonly Dictionary<int, EquipmentUpgradeRequirements> costs = [];

    public EquipmentUpgradeRequirements? GetNeededResourcesFor(int level) => costs.GetValueOrDefault(level + 1);

    protected override void ProcessInternal(EquipUpgrade record) => costs[record.Level] = new(record.Gold, record.Designs);

    public sealed class EquipUpgrade : ICsvRecord
    {
        /// <summary>That is reached.</summary>
        public int Level { get; set; }

        public int Gold { get; set; }

        public int Designs { get; set; }
    }
}
