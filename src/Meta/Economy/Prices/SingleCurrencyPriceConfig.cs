using Newtonsoft.Json;

namespace Brightloom.Vantra.Meta.Economy.Prices;

[PriceConfig("currency")]
public sealed class SingleCurrencyPriceConfig : PriceConfig
{
    [JsonRequired]
    public required SingleCurrencyData Currency { get; init; }

    public override IPrice CreatePrice() => new SingleCurrencyPrice(Currency.ToPackSummary());
}
