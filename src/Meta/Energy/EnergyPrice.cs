namespace Brightloom.Vantra.Meta.Energy;

/// <summary>Paid in energy, as every battle is.</summary>
public sealed record EnergyPrice(int Amount) : IResolvedPrice;

/// <summary>Who is too tired is offered more energy.</summary>
[Install]
internal sealed class EnergyPriceSpender(IEnergy energy, IEnergyAdder adder, IWindowBuilder windows) : TypedPriceSpender<EnergyPrice>
{
    protected override Task<PriceSpendingResult> TrySpendInternal(EnergyPrice price)
    {
        if (energy.TrySpend(price.Amount))
        {
            return Task.FromResult(PriceSpendingResult.Success(price));
        }

        windows.Open<PurchaseEnergyWindow>();
        return Task.FromResult(PriceSpendingResult.Fail);
    }

    protected override void GiveBackInternal(EnergyPrice paid) => adder.AddEnergy(paid.Amount, allowOverflow: true);
}
