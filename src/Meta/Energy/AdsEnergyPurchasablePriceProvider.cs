using Brightloom.Framework.Ads;
using Brightloom.Vantra.Meta.Economy.Prices;
using Keystave.Modules;

namespace Brightloom.Vantra.Meta.Energy;

[Install]
internal sealed class AdsEnergyPurchasablePriceProvider : TypedPriceProvider<AdsEnergyPurchasable>
{
    protected override IPrice GetPriceInternal(AdsEnergyPurchasable item) => new AdPrice(new AdMetadata("energy_screen"));
}
