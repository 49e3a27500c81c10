namespace Brightloom.Vantra.Meta.Economy.Accounts;

/// <summary>What the player owns of each currency. Prices are paid through the shop, not here.</summary>
public interface IWallet
{
    Amount GetAmountOf(ICurrencyType type);

    Amount GetAmountOf<T>()
        where T : CurrencyType<T>, new() => GetAmountOf(CurrencyType<T>.Instance);

    bool CanSpend(Currency currency) => GetAmountOf(currency.Type) >= currency.Amount;

    /// <summary>More than there is throws and takes nothing: ask <see cref="CanSpend"/> first.</summary>
    void Spend(Currency currency);

    void Add(Currency currency, ResourceOrigin origin);

    /// <summary>Gives back what was spent: it no longer counts as spent.</summary>
    void Refund(Currency currency, ResourceOrigin origin);
}
