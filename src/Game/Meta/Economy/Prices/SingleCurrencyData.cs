using Brightloom.Vantra.Meta.Economy.Packs;

namespace Brightloom.Vantra.Meta.Economy.Prices;

/// <param name="Name">Of the currency, or its alias.</param>
public sealed record SingleCurrencyData(string Name, int Amount)
{
    public CurrencyPackSummary ToPackSummary() => new(CurrencyExt.Of(Amount, Name));
}
