using Brightloom.Vantra.Battle.Effects;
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
/// <param name="Perk">Comes with the last row of its level.</param>
/// <param name="EndsLevel">The next row needs a higher level.</param>
public sealed record EvolveScrollCell(EvolveScrollCellItem Stat, EvolveScrollCellItem? Perk, bool EndsLevel);

/// <summary>All that the loom has for sale, and the rules by which it sells.</summary>
public sealed class EvolveItems(
    IStatsEvolutionConfig stats,
    IEvolvedStatsAmountProvider boughtStats,
    IPerksEvolutionConfig perks,
    IActivePerksProvider boughtPerks,
    IEffectsConfig effects,
    IPlayerLevelProvider player,
    IWallet wallet,
    IShop shop)
{
    /// <summary>From the first row to the last.</summary>
    public IReadOnlyList<EvolveScrollCell> ListCells()
    {
        List<PerkEvolutionData> allPerks = [.. perks.AllPerks];
        return
        [
            .. stats.AllEvolutions.Select((row, index) =>
            {
                bool endsLevel = stats.AllEvolutions.ElementAtOrDefault(index + 1) is { } next && next.Level != row.Level;
                int perk = endsLevel ? allPerks.FindIndex(perk => perk.Level == row.Level) : -1;
                return new EvolveScrollCell(
                    new EvolveStatItem(row, index, boughtStats), perk < 0 ? null : new EvolvePerkItem(allPerks[perk], perk, boughtPerks, effects), endsLevel);
            }),
        ];
    }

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

internal sealed class EvolvePerkItem(PerkEvolutionData row, int index, IActivePerksProvider bought, IEffectsConfig effects) : EvolveScrollCellItem
{
    public override int RequiredLevel => row.Level;

    public override Currency Price => CurrencyExt.Of<Atom>(row.PriceAtoms);

    public override string Icon => "Loom/" + row.Id;

    public override string Name => Localize.Key("name_" + row.Id);

    public override string Value => Localize.Key("info_" + row.Id, ((Perk)effects.Get(row.Id)).Amount);

    public override string Description => Localize.Key("desc_" + row.Id);

    public override bool IsBought => index < bought.TotalPerks;

    public override bool IsAvailableToBuy => index == bought.TotalPerks;

    internal override IPurchasable Purchasable => new NextPerkPurchasable();

    internal override RewardsMetadata Metadata => new() { Source = "perks", SubSource = row.Id };

    internal override void Add() => bought.AddNextPerk();
}
