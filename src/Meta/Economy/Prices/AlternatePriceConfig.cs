/*
 * Reads a price that can be paid in either of two currencies, both required in the JSON.
 */
using Newtonsoft.Json;

namespace Brightloom.Vantra.Meta.Economy.Prices;

[PriceConfig("alternateCurrency")]
public sealed class AlternatePriceConfig : PriceConfig
{
    [JsonRequired]
    public required SingleCurrencyData MainCurrency { get; init; }

    [JsonRequired]
    public required SingleCurrencyData AlternateCurrency { get; init; }

    /// <summary>
    /// Both names are looked up at once, so an unknown alternate throws even for a player who could
    /// pay in the main currency.
    /// </summary>
    public override IPrice CreatePrice() => new AlternateCurrencyPrice(MainCurrency.ToPackSummary(), AlternateCurrency.ToPackSummary());
}
