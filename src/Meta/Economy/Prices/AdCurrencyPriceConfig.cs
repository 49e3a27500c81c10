/*
 * Makes the price called "ad" in configs; it has no settings, and its AdPrice carries no metadata.
 */
namespace Brightloom.Vantra.Meta.Economy.Prices;

[PriceConfig("ad")]
public sealed class AdCurrencyPriceConfig : PriceConfig
{
    public override IPrice CreatePrice() => new AdPrice();
}
