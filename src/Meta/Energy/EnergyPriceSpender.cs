/*
 * Takes a battle's price from the player's energy, or opens the purchase window when there isn't
 * enough.
 */
using Brightloom.Vantra.Meta.Energy.Views;

namespace Brightloom.Vantra.Meta.Energy;

/// <summary>Who is too tired is offered more energy.</summary>
[Install]
internal sealed class EnergyPriceSpender(IEnergy energy, IWindowBuilder windows) : TypedPriceSpender<EnergyPrice>
{
    protected override Task<PriceSpendingResult> TrySpendInternal(EnergyPrice price)
    {
        if (energy.TrySpend(price.Amount))
        {
            return Task.FromResult(PriceSpendingResult.Success(price));
        }

        windows.Open<PurchaseEnergyWindow>();
        // Fails at once, without waiting for the window: energy bought there doesn't complete this
        // payment.
        return Task.FromResult(PriceSpendingResult.Fail);
    }
}
