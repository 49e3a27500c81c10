using Brightloom.Framework.Ads;
using Brightloom.Framework.RefreshTime;

namespace Brightloom.Vantra.Meta.Energy;

/// <summary>An offer of energy, with a limit for each day.</summary>
public interface IEnergyPurchasable : ILoggablePurchasable
{
    /// <summary>Paid by watching an advert.</summary>
    bool WithAds { get; }

    /// <summary>How often it can still be bought today.</summary>
    int Attempts { get; }

    /// <summary>The energy that the player gets.</summary>
    int PurchaseAmount { get; }
}

/// <summary>Energy for a currency; each purchase of the day has its own price.</summary>
public sealed record EnergyPurchasable(int PurchaseAmount = 0, int Attempts = 0) : IEnergyPurchasable
{
    public string PurchasableId => "energy_purchase";

    public bool WithAds => false;
}

[Install]
internal sealed class EnergyPurchasablePriceProvider(IEnergyConfig config, IPurchaseHistory history, IRefreshTime refreshTime)
    : TypedPriceProvider<EnergyPurchasable>
{
    protected override IPrice GetPriceInternal(EnergyPurchasable item)
    {
        int bought = history.GetAmountOfLogged(item, refreshTime.LastRefreshTime);
        return config.PurchasePrices[Math.Min(bought, config.PurchasePrices.Length - 1)].CreatePrice();
    }
}

/// <summary>Energy for watching an advert.</summary>
public sealed record AdsEnergyPurchasable(int PurchaseAmount = 0, int Attempts = 0) : IEnergyPurchasable
{
    public string PurchasableId => "ads_energy_purchase";

    public bool WithAds => true;
}

[Install]
internal sealed class AdsEnergyPurchasablePriceProvider : TypedPriceProvider<AdsEnergyPurchasable>
{
    protected override IPrice GetPriceInternal(AdsEnergyPurchasable item) => new AdPrice(new AdMetadata("energy_screen"));
}
