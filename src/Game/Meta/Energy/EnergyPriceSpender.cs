/*
 * Pays prices in energy: TrySpend decides, and its answer becomes a success carrying the price or
 * a fail.
 */
using Brightloom.Vantra.Meta.Economy.Prices;
using Keystave.Modules;

namespace Brightloom.Vantra.Meta.Energy;

[Install]
internal sealed class EnergyPriceSpender(IEnergy energy) : TypedPriceSpender<EnergyPrice>
{
    protected override Task<PriceSpendingResult> TrySpendInternal(EnergyPrice price) =>
        Task.FromResult(energy.TrySpend(price.Amount) ? PriceSpendingResult.Success(price) : PriceSpendingResult.Fail);
}
