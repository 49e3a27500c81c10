/*
 * Registers the equipment services, each as a singleton behind its interface. The first group
 * makes and describes items and materials, the second deals with stats and levels, and the third
 * with merging and downgrading. Consumers such as the console commands ask for the interfaces, so
 * an implementation can be swapped here alone.
 */
using Brightloom.Vantra.Meta.Equipment.Materials;
using Brightloom.Vantra.Meta.Equipment.Merging;
using Brightloom.Vantra.Meta.Equipment.Upgrades;

namespace Brightloom.Vantra.Meta.Equipment;

/// <summary>Binds all about equipment that has no state in the save.</summary>
[Install]
internal sealed class EquipmentInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services)
    {
        services.Add<IEquipmentFactory>().ImplementedBy<EquipmentFactory>().AsSingleton();
        services.Add<IEquipmentRegistry>().ImplementedBy<EquipmentRegistry>().AsSingleton();
        // Its constructor needs IIconsProvider, which isn't bound here and must be registered
        // elsewhere.
        services.Add<IEquipmentIconsProvider>().ImplementedBy<EquipmentIconsProvider>().AsSingleton();
        services.Add<IMaterialFactory>().ImplementedBy<MaterialFactory>().AsSingleton();
        services.Add<IMergeableItemContainer>().ImplementedBy<MergeableItemContainer>().AsSingleton();

        services.Add<IEquipmentStatsProvider>().ImplementedBy<EquipmentStatsProvider>().AsSingleton();
        services.Add<IEquipmentMaxLevelProvider>().ImplementedBy<EquipmentMaxLevelProvider>().AsSingleton();
        // One registration covers both the upgrader and its event interface, so listeners can
        // depend on the events without seeing the upgrade methods. The de-leveler, merger and
        // downgrader follow the same pattern.
        services.Add<IEquipmentUpgrader, IEquipmentUpgradedEventEmitter>().ImplementedBy<EquipmentUpgrader>().AsSingleton();
        services.Add<IEquipmentDeLeveler, IEquipmentDeLeveledEventEmitter>().ImplementedBy<EquipmentDeLeveler>().AsSingleton();
        services.Add<IRewardsPresenter>().ImplementedBy<DeLevelRewardsPresenter>().AsSingleton();

        services.Add<IMergeRequirementsProvider>().ImplementedBy<MergeRequirementsProvider>().AsSingleton();
        services.Add<IEquipmentMerger, IEquipmentMergeEventsEmitter>().ImplementedBy<EquipmentMerger>().AsSingleton();
        services.Add<IEquipmentDownGrader, IEquipmentDowngradeEventsEmitter>().ImplementedBy<EquipmentDownGrader>().AsSingleton();
        services.Add<IPossibleMergesChecker>().ImplementedBy<PossibleMergesChecker>().AsSingleton();
    }
}
