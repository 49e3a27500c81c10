namespace Brightloom.Vantra.Meta.Energy;

[Config("energy", typeof(EnergyConfig))]
public interface IEnergyConfig
{
    /// <summary>What a new player has, and up to where it comes back by itself.</summary>
    int Max { get; }

    /// <summary>In which one point comes back.</summary>
    int RefreshSeconds { get; }

    /// <summary>The energy of one purchase for a currency.</summary>
    int PurchaseAmount { get; }

    /// <summary>Of the first, second and each further purchase of a day; when all are used, there is no more that day.</summary>
    PriceConfig[] PurchasePrices { get; }

    /// <summary>The energy for one advert.</summary>
    int AdsPurchaseAmount { get; }

    /// <summary>How many adverts a day bring energy; 0 offers none.</summary>
    int AdsAmount { get; }
}

public sealed class EnergyConfig : ConfigFile, IEnergyConfig
{
    public int Max { get; set => field = Math.Max(0, value); }

    public int RefreshSeconds { get; set => field = Math.Max(1, value); } = 1;

    public int PurchaseAmount { get; set; }

    public PriceConfig[] PurchasePrices { get; set; } = [];

    public int AdsPurchaseAmount { get; set; }

    public int AdsAmount { get; set; }
}
