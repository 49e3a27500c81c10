using Keystave.Json;

namespace Brightloom.Vantra.Meta.Economy.Prices;

/// <summary>Reads prices in tables. A record of an unknown type is taken for a plain amount of a currency.</summary>
internal sealed class PriceConfigConverter : AttributedObjectsConverter<PriceConfigAttribute, PriceConfig>
{
    protected override Type DefaultType() => typeof(SingleCurrencyPriceConfig);
}
