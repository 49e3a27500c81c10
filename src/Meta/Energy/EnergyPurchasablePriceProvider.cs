/*
 * Prices the next energy purchase by how many were logged since the last refresh.
 */
using Brightloom.Framework.RefreshTime;

namespace Brightloom.Vantra.Meta.Energy;

[Install]
internal sealed class EnergyPurchasablePriceProvider(IEnergyConfig config, IPurchaseHistory history, IRefreshTime refreshTime)
    : TypedPriceProvider<EnergyPurchasable>
{
    protected override IPrice GetPriceInternal(EnergyPurchasable item)
    {
        int bought = history.GetAmountOfLogged(item, refreshTime.LastRefreshTime);
        // With three prices, purchases 1 to 3 take indexes 0 to 2 and later ones stay at 2. At
        // least one price must be configured, as an empty list gives index -1.
        return config.PurchasePrices[Math.Min(bought, config.PurchasePrices.Length - 1)].CreatePrice();
    }
}
