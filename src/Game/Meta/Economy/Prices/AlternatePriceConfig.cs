/*
 * Turns two configured amounts, in a main and an alternate currency, into one price that carries
 * both.
 */
namespace Brightloom.Vantra.Meta.Economy.Prices;

[PriceConfig("alternateCurrency")]
public sealed class AlternatePriceConfig : PriceConfig
{
    public required SingleCurrencyData MainCurrency { get; init; }

    public required SingleCurrencyData AlternateCurrency { get; init; }

    public override IPrice CreatePrice() => new AlternateCurrencyPrice(MainCurrency.ToPackSummary(), AlternateCurrency.ToPackSummary());
}
