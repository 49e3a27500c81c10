/*
 * Turns one configured amount of a currency into a price, under the config name "currency".
 */
namespace Brightloom.Vantra.Meta.Economy.Prices;

[PriceConfig("currency")]
public sealed class SingleCurrencyPriceConfig : PriceConfig
{
    public required SingleCurrencyData Currency { get; init; }

    public override IPrice CreatePrice() => new SingleCurrencyPrice(Currency.ToPackSummary());
}
