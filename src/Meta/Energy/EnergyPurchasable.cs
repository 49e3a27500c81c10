namespace Brightloom.Vantra.Meta.Energy;

/// <summary>Energy for a currency; each purchase of the day has its own price.</summary>
public sealed record EnergyPurchasable(int PurchaseAmount = 0, int Attempts = 0) : IEnergyPurchasable
{
    public string PurchasableId => "energy_purchase";

    public bool WithAds => false;
}
