using Newtonsoft.Json;

namespace Brightloom.Vantra.Meta.Economy.Prices;

/// <param name="Name">Of the currency, or its alias.</param>
public sealed record SingleCurrencyData([property: JsonRequired] string Name, [property: JsonRequired] int Amount)
{
    public CurrencyPackSummary ToPackSummary() => new(CurrencyExt.Of(Amount, Name));
}
