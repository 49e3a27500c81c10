/*
 * Hands both choices of a price to SpendFirstPossible of the base class, which does the paying.
 */
using Brightloom.Vantra.Meta.Economy.Accounts;

namespace Brightloom.Vantra.Meta.Economy.Prices;

[Install]
internal sealed class AlternatePriceSpender(
    IWallet wallet, ICurrencyPackFactory packs, IReadOnlyList<INotEnoughCurrencyNotifier> notifiers)
    : CurrencyPriceSpender<AlternateCurrencyPrice>(wallet, packs, notifiers)
{
    /// <summary>
    /// The order counts: Currency is tried first, and if neither is enough, the player is told what
    /// they lack of Alternate.
    /// </summary>
    protected override Task<PriceSpendingResult> TrySpendInternal(AlternateCurrencyPrice price) =>
        SpendFirstPossible(price.Currency, price.Alternate);
}
