using Brightloom.Vantra.Meta.Rewards.Pending;
using Brightloom.Vantra.Meta.Equipment.Rewards;

namespace Brightloom.Vantra.Meta.Equipment.Upgrades;

/// <summary>Takes back what was spent on the levels of items.</summary>
public interface IEquipmentDeLeveler
{
    /// <summary>What the player would get back; null for an item of level 1.</summary>
    EquipmentDeLeveledResources? GetRefundFor(IEquipmentItem item);

    /// <summary>
    /// Sets these items back to level 1. From now on the player is owed the refund: show it with <see cref="GiveRefunds"/>
    /// as soon as nothing else is on the screen.
    /// </summary>
    void DeLevel(params IReadOnlyList<IEquipmentItem> items);

    /// <summary>Shows and gives all refunds that are still owed; over when the player has them.</summary>
    Task GiveRefunds();
}

/// <summary>What the levels of one item have cost.</summary>
public sealed record EquipmentDeLeveledResources(EquipmentType Type, int Soft, int Designs)
{
    public IReadOnlyList<Reward> Rewards => Sum([this]);

    /// <summary>Those of many items: all gold together, and all designs of a type.</summary>
    public static IReadOnlyList<Reward> Sum(IEnumerable<EquipmentDeLeveledResources> refunds)
    {
        EquipmentDeLeveledResources[] all = [.. refunds];
        int gold = (int)Math.Min(all.Sum(refund => (long)refund.Soft), int.MaxValue);
        return all.Length == 0 ? [] :
        [
            new CurrencyPackReward(new CurrencyPackSummary(CurrencyExt.Of<SoftCurrency>(gold)), IsRefund: true),
            .. all.GroupBy(refund => refund.Type).Select(ofType => new DraftsReward(ofType.Key, ofType.Sum(refund => refund.Designs))),
        ];
    }
}

public interface IEquipmentDeLeveledEventEmitter
{
    event Action<IEquipmentItem>? ItemDeLeveling;

    event Action<IEquipmentItem>? ItemDeLeveled;
}

/// <inheritdoc cref="IEquipmentDeLeveler"/>
internal sealed class EquipmentDeLeveler(IEquipmentUpgradeConfig costs, IInventory inventory, IRewarder rewarder, IPendingRewardsKeeper owed)
    : IEquipmentDeLeveler, IEquipmentDeLeveledEventEmitter
{
    private static readonly RewardsMetadata Metadata = new() { Source = "delevel" };

    private readonly List<(PendingRewardsPack Owed, EquipmentDeLeveledResources Resources)> refunds = [];

    public event Action<IEquipmentItem>? ItemDeLeveling;

    public event Action<IEquipmentItem>? ItemDeLeveled;

    public EquipmentDeLeveledResources? GetRefundFor(IEquipmentItem item)
    {
        if (item.Level < 2)
        {
            return null;
        }

        (long gold, long designs) = (0, 0);
        for (int level = 1; level < item.Level; level++)
        {
            if (costs.GetNeededResourcesFor(level) is { } cost)
            {
                gold += cost.SoftNeeded;
                designs += cost.Designs;
            }
            else
            {
                Log.Error($"Nobody knows what level {level + 1} of {item} has cost: nothing is given back for it.");
            }
        }

        return new EquipmentDeLeveledResources(item.Type, (int)Math.Min(gold, int.MaxValue), (int)Math.Min(designs, int.MaxValue));
    }

    public void DeLevel(params IReadOnlyList<IEquipmentItem> items)
    {
        foreach (IEquipmentItem item in items)
        {
            if (GetRefundFor(item) is { } refund)
            {
                ItemDeLeveling.Raise(item);
                inventory.SetLevel(item, 1);
                refunds.Add((owed.Register(refund.Rewards, Metadata), refund));
                ItemDeLeveled.Raise(item);
            }
        }
    }

    public Task GiveRefunds()
    {
        // The lobby may have paid some of them already.
        (PendingRewardsPack Owed, EquipmentDeLeveledResources Resources)[] due = [.. refunds.Where(refund => owed.IsWaiting(refund.Owed))];
        refunds.Clear();
        foreach ((PendingRewardsPack pack, _) in due)
        {
            owed.Withdraw(pack);
        }

        return rewarder.GiveRewards(
            EquipmentDeLeveledResources.Sum(due.Select(refund => refund.Resources)),
            RewardGivingOptions.WithCustomPresenter<DeLevelRewardsPresenter>(),
            Metadata).WhenRewardsGiven();
    }
}
