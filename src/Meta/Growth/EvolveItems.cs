using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Experience;

namespace Brightloom.Vantra.Meta.Growth;

/// <summary>Something for sale at the loom. What is of one kind is bought in its order.</summary>
public abstract class EvolveScrollCellItem
{
    /// <summary>The player must have reached it.</summary>
    public abstract int RequiredLevel { get; }

    public abstract Currency Price { get; }

    /// <summary>The name of its picture.</summary>
    public abstract string Icon { get; }

    public abstract string Name { get; }

    /// <summary>What it gives, in a few letters.</summary>
    public abstract string Value { get; }

    public abstract string Description { get; }

    public abstract bool IsBought { get; }

    /// <summary>All before it are bought, and it isn't.</summary>
    public abstract bool IsAvailableToBuy { get; }

    internal abstract IPurchasable Purchasable { get; }

    internal abstract RewardsMetadata Metadata { get; }

    /// <summary>It has been paid for.</summary>
    internal abstract void Add();
}

/// <summary>One row of the loom.</summary>
public sealed record EvolveScrollCell(EvolveScrollCellItem Stat)
{
    /// <summary>The next row needs a higher level.</summary>
    public bool EndsLevel { get; init; }
}

/// <summary>All that the loom has for sale, and the rules by which it sells.</summary>
public sealed class EvolveItems(
    IStatsEvolutionConfig stats, IEvolvedStatsAmountProvider boughtStats, IPlayerLevelProvider player, IWallet wallet, IShop shop)
{
    /// <summary>From the first row to the last.</summary>
    public IReadOnlyList<EvolveScrollCell> ListCells() =>
    [
        .. stats.AllEvolutions.Select((row, index) => new EvolveScrollCell(new EvolveStatItem(row, index, boughtStats))
        {
            EndsLevel = index + 1 < stats.AllEvolutions.Count && stats.AllEvolutions[index + 1].Level != row.Level,
        }),
    ];

    public bool IsLockedByLevel(EvolveScrollCellItem item) => player.Level < item.RequiredLevel;

    /// <summary>The player could have it now.</summary>
    public bool IsNextToBuy(EvolveScrollCellItem item) => CanBeBought(item) && wallet.CanSpend(item.Price);

    /// <summary>Only its price may be in the way.</summary>
    public bool CanBeBought(EvolveScrollCellItem item) => item.IsAvailableToBuy && !IsLockedByLevel(item);

    public async Task<bool> TryBuy(EvolveScrollCellItem item)
    {
        // Its button may be pressed once more while it is on its way out.
        if (!CanBeBought(item) || !await shop.TryBuy(new ShopTransactionArgs(item.Purchasable, () => item.Metadata)))
        {
            return false;
        }

        item.Add();
        return true;
    }
}

[Install]
internal sealed class EvolveInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services) => services.Add<EvolveItems>().ImplementedBy<EvolveItems>().AsSingleton();
}

internal sealed class EvolveStatItem(StatEvolutionData row, int index, IEvolvedStatsAmountProvider bought) : EvolveScrollCellItem
{
    private readonly string key = "evolve." + row.Stat.ToString().ToLowerInvariant();

    public EvolveStatType Stat => row.Stat;

    public override int RequiredLevel => row.Level;

    public override Currency Price => CurrencyExt.Of<SoftCurrency>(row.Price);

    public override string Icon => "Loom/" + row.Stat.ToString().ToLowerInvariant();

    public override string Name => Localize.Key(key);

    public override string Value => Localize.Key("info_" + key, row.Amount);

    public override string Description => Localize.Key("desc_" + key);

    public override bool IsBought => index < bought.TotalUpgrades;

    public override bool IsAvailableToBuy => index == bought.TotalUpgrades;

    internal override IPurchasable Purchasable => new StatEvolution();

    internal override RewardsMetadata Metadata => new() { Source = "evolve_stat" };

    internal override void Add() => bought.AddUpgrade();
}
