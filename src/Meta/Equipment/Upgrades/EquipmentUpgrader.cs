using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Equipment.Materials;

namespace Brightloom.Vantra.Meta.Equipment.Upgrades;

/// <summary>Sells the next level of an item for gold and designs of its type.</summary>
public interface IEquipmentUpgrader
{
    PossibleEquipmentUpgradeStatus GetUpgradeStatusFor(IEquipmentItem item);

    /// <summary>Does nothing if the status says that it can't.</summary>
    Task Upgrade(IEquipmentItem item);
}

/// <summary>What stands between an item and its next level.</summary>
/// <param name="Requirements">What it costs; null at the highest level.</param>
public sealed record PossibleEquipmentUpgradeStatus(UpgradeResourcesStatus ResourcesStatus, EquipmentUpgradeRequirements? Requirements)
{
    public static PossibleEquipmentUpgradeStatus MaximumLevelReached { get; } = new(UpgradeResourcesStatus.Unknown, null);

    public bool MaxLevelReached => Requirements is null;

    public bool CanBeUpgraded => ResourcesStatus == UpgradeResourcesStatus.EnoughMaterials;
}

/// <summary>Whether the player has what an upgrade costs.</summary>
public enum UpgradeResourcesStatus
{
    /// <summary>There is nothing to pay for.</summary>
    Unknown = 0,
    EnoughMaterials = 1,
    NotEnoughCurrency = 2,

    /// <summary>And perhaps not enough gold either.</summary>
    NotEnoughDesigns = 3,
}

public interface IEquipmentUpgradedEventEmitter
{
    /// <summary>It is paid, and the item still has its old level.</summary>
    event Action<IEquipmentItem>? ItemUpgrading;

    event Action<IEquipmentItem>? ItemUpgraded;
}

/// <inheritdoc cref="IEquipmentUpgrader"/>
internal sealed class EquipmentUpgrader(
    IWallet wallet,
    IDraftsHolder drafts,
    IInventory inventory,
    IEquipmentUpgradeConfig costs,
    IEquipmentMaxLevelProvider maxLevels,
    IShop shop) : IEquipmentUpgrader, IEquipmentUpgradedEventEmitter
{
    public event Action<IEquipmentItem>? ItemUpgrading;

    public event Action<IEquipmentItem>? ItemUpgraded;

    public PossibleEquipmentUpgradeStatus GetUpgradeStatusFor(IEquipmentItem item)
    {
        bool isHighest = maxLevels.GetMaxLevelFor(item) is > 0 and int highest && item.Level >= highest;
        if (isHighest || costs.GetNeededResourcesFor(item.Level) is not { } needed)
        {
            return PossibleEquipmentUpgradeStatus.MaximumLevelReached;
        }

        return new PossibleEquipmentUpgradeStatus(
            !drafts.CanSpend(item.Type, needed.Designs) ? UpgradeResourcesStatus.NotEnoughDesigns
            : !wallet.CanSpend(CurrencyExt.Of<SoftCurrency>(needed.SoftNeeded)) ? UpgradeResourcesStatus.NotEnoughCurrency
            : UpgradeResourcesStatus.EnoughMaterials,
            needed);
    }

    public async Task Upgrade(IEquipmentItem item)
    {
        if (!GetUpgradeStatusFor(item).CanBeUpgraded)
        {
            return;
        }

        // The shop answers in the same frame, so one save has the price and the level or neither.
        var purchase = new ShopTransactionArgs(
            new UpgradeEquipmentToken(item), () => new RewardsMetadata { Source = "equ_lvlup", SubSource = item.Id });
        if (await shop.TryBuy(purchase))
        {
            ItemUpgrading.Raise(item);
            inventory.SetLevel(item, item.Level + 1);
            ItemUpgraded.Raise(item);
        }
    }
}

/// <summary>The next level of an item.</summary>
public sealed record UpgradeEquipmentToken(IEquipmentItem Item) : IPurchasable;

/// <param name="DraftsAmount">Designs of the type.</param>
public sealed record UpgradeEquipmentPrice(EquipmentType Type, int DraftsAmount, Currency Currency) : IPrice;

/// <summary>Designs that were paid.</summary>
public sealed record DraftsPrice(EquipmentType Type, int Amount) : IResolvedPrice;

[Install]
internal sealed class UpgradeEquipmentPriceProvider(IEquipmentUpgradeConfig costs) : TypedPriceProvider<UpgradeEquipmentToken>
{
    protected override IPrice GetPriceInternal(UpgradeEquipmentToken token) =>
        costs.GetNeededResourcesFor(token.Item.Level) is { } needed
            ? new UpgradeEquipmentPrice(token.Item.Type, needed.Designs, CurrencyExt.Of<SoftCurrency>(needed.SoftNeeded))
            : new NullPrice();
}

/// <summary>Takes gold and designs together. Who can't pay has read it on the button.</summary>
[Install]
internal sealed class UpgradeEquipmentPriceSpender(IWallet wallet, IDraftsHolder drafts) : TypedPriceSpender<UpgradeEquipmentPrice>
{
    protected override Task<PriceSpendingResult> TrySpendInternal(UpgradeEquipmentPrice price)
    {
        if (!wallet.CanSpend(price.Currency) || !drafts.CanSpend(price.Type, price.DraftsAmount))
        {
            return Task.FromResult(PriceSpendingResult.Fail);
        }

        wallet.Spend(price.Currency);
        drafts.Spend(price.Type, price.DraftsAmount);
        return Task.FromResult(PriceSpendingResult.Success(
            new SingleCurrencyPrice(price.Currency), new DraftsPrice(price.Type, price.DraftsAmount)));
    }
}
