/*
 * Adds up the attack and health of the worn items and tells listeners when the sums may have
 * changed. The sums aren't kept: each request goes through the outfit again. The constructor ties
 * the events of the outfit, upgrades and de-levelling to the two events here.
 */
using Brightloom.Vantra.Meta.Equipment.Upgrades;

namespace Brightloom.Vantra.Meta.Equipment.Outfit;

/// <summary>The attack and health of all that the hero wears.</summary>
[Install]
internal sealed class OutfitStatsProvider : IPlayerStatsProvider
{
    private readonly IOutfit outfit;
    private readonly IEquipmentStatsProvider stats;

    public OutfitStatsProvider(
        IOutfit outfit,
        IOutfitEventsEmitter outfitEvents,
        IEquipmentStatsProvider stats,
        IEquipmentUpgradedEventEmitter upgrades,
        IEquipmentDeLeveledEventEmitter deLevels)
    {
        this.outfit = outfit;
        this.stats = stats;
        // Replacing an item raises this twice, as PutOn takes the old one off first: at the first
        // call the sums include neither.
        outfitEvents.ItemPutOn += _ => StatsUpdated.Raise();
        outfitEvents.ItemTakenOff += _ => StatsUpdated.Raise();
        upgrades.ItemUpgrading += item => RaiseIfWorn(item, StatsUpdating);
        upgrades.ItemUpgraded += item => RaiseIfWorn(item, StatsUpdated);
        deLevels.ItemDeLeveled += item => RaiseIfWorn(item, StatsUpdated);
    }

    public event Action? StatsUpdating;

    public event Action? StatsUpdated;

    public CombinedPlayerStats ProvideCurrent() => new(Attack: Sum(PlayerStatsType.Attack), Health: Sum(PlayerStatsType.Health));

    private int Sum(PlayerStatsType type) =>
        outfit.GetAll().Select(stats.GetStatsFor).Where(stat => stat.Type == type).Sum(stat => stat.Value);

    private void RaiseIfWorn(IEquipmentItem item, Action? changed)
    {
        // Compared by reference: another copy with the same id raises nothing.
        if (outfit.Get(item.Type) == item)
        {
            changed.Raise();
        }
    }
}
