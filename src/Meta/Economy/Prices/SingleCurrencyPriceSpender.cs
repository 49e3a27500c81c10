using Brightloom.Vantra.Meta.Economy.Accounts;

namespace Brightloom.Vantra.Meta.Economy.Prices;

[Install]
internal sealed class SingleCurrencyPriceSpender(
    IWallet wallet, ICurrencyPackFactory packs, IReadOnlyList<INotEnoughCurrencyNotifier> notifiers)
    : CurrencyPriceSpender<SingleCurrencyPrice>(wallet, packs, notifiers)
{
    protected override Task<PriceSpendingResult> TrySpendInternal(SingleCurrencyPrice price) => SpendFirstPossible(price.Currency);
}
