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
