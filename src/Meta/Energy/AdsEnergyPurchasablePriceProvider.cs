/*
 * Prices energy for adverts with a new AdPrice for "energy_screen", whatever the item's amount or
 * attempts.
 */
using Brightloom.Framework.Ads;

namespace Brightloom.Vantra.Meta.Energy;

[Install]
internal sealed class AdsEnergyPurchasablePriceProvider : TypedPriceProvider<AdsEnergyPurchasable>
{
    protected override IPrice GetPriceInternal(AdsEnergyPurchasable item) => new AdPrice(new AdMetadata("energy_screen"));
}
