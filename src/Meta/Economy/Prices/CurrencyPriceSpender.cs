using Brightloom.Engine.Tasks;
using Brightloom.Vantra.Meta.Economy.Accounts;

namespace Brightloom.Vantra.Meta.Economy.Prices;

/// <summary>Pays in the first currency of which there is enough; without one the player is led to more of the last.</summary>
public abstract class CurrencyPriceSpender<T>(IWallet wallet, ICurrencyPackFactory packs, IReadOnlyList<INotEnoughCurrencyNotifier> notifiers)
    : TypedPriceSpender<T>
    where T : IPrice
{
    protected Task<PriceSpendingResult> SpendFirstPossible(params ReadOnlySpan<CurrencyPackSummary> choices)
    {
        Currency total = default;
        foreach (CurrencyPackSummary choice in choices)
        {
            total = packs.GetPack(choice).GetTotalValue();
            if (wallet.CanSpend(total))
            {
                wallet.Spend(total);
                return Task.FromResult(PriceSpendingResult.Success(new SingleCurrencyPrice(total)));
            }
        }

        // The purchase has failed, whatever the player answers.
        notifiers.FirstOrDefault(notifier => notifier.CanNotifyAbout(total.Type))
            ?.NotifyAbout(total.Amount - wallet.GetAmountOf(total.Type)).Forget();
        return Task.FromResult(PriceSpendingResult.Fail);
    }
}
