using Brightloom.Framework.Analytics;

namespace Brightloom.Vantra.Meta.Economy.Accounts;

/// <summary>What the player owns of each currency. Prices are paid through the shop, not here.</summary>
public interface IWallet
{
    Amount GetAmountOf(ICurrencyType type);

    Amount GetAmountOf<T>()
        where T : CurrencyType<T>, new() => GetAmountOf(CurrencyType<T>.Instance);

    /// <summary>With all that was spent.</summary>
    Amount GetTotalObtained(ICurrencyType type);

    bool CanSpend(Currency currency) => GetAmountOf(currency.Type) >= currency.Amount;

    /// <summary>More than there is throws and takes nothing: ask <see cref="CanSpend"/> first.</summary>
    void Spend(Currency currency);

    void Add(Currency currency, ResourceOrigin origin);

    /// <summary>Gives back what was spent: it no longer counts as spent.</summary>
    void Refund(Currency currency, ResourceOrigin origin);
}

/// <summary>Where currency comes from. What isn't known to be free counts as paid for.</summary>
public enum ResourceOrigin
{
    Unknown = 0,
    Free = 1,
    Paid = 2,
}

public interface IWalletEventsEmitter
{
    /// <summary>After every change of a balance.</summary>
    event Action<AccountChangedArgs>? AccountValueChanged;
}

/// <summary>A change of one currency in the wallet; balances and totals are those after it.</summary>
/// <param name="DeltaFree">What was added or spent; after a refund, how the spent total changed.</param>
/// <param name="DeltaPaid">The same for what was paid for.</param>
public sealed record AccountChangedArgs(
    ICurrencyType Type,
    Amount BalanceFree,
    Amount BalancePaid,
    Amount DeltaFree,
    Amount DeltaPaid,
    Amount TotalSpentFree,
    Amount TotalSpentPaid,
    AccountChangeReason ChangeReason)
{
    public Amount Balance => BalanceFree + BalancePaid;
}

public enum AccountChangeReason
{
    Spend = 0,
    Add = 1,
}

[AnalyticsEventRouter]
public sealed class ResourcesAnalyticsRouter : BaseAnalyticsEventRouter
{
    public ResourcesAnalyticsRouter(IWalletEventsEmitter wallet) => wallet.AccountValueChanged += account =>
    {
        if (account.Type is IMainCurrency)
        {
            Report(() => Analytics.SetUserProperty($"res_{account.Type.AnalyticalId}_balance", (int)account.Balance));
        }
    };
}
