/*
 * Describes energy paid for with an advert; it only carries values and grants nothing itself.
 */
namespace Brightloom.Vantra.Meta.Energy;

/// <summary>Energy for watching an advert.</summary>
public sealed record AdsEnergyPurchasable(int PurchaseAmount = 0, int Attempts = 0) : IEnergyPurchasable
{
    public string PurchasableId => "ads_energy_purchase";

    public bool WithAds => true;
}
