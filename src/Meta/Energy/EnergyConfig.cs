namespace Brightloom.Vantra.Meta.Energy;

public sealed class EnergyConfig : ConfigFile, IEnergyConfig
{
    public int Max { get; set => field = Math.Max(0, value); }

    public int RefreshSeconds { get; set => field = Math.Max(1, value); } = 1;

    public int PurchaseAmount { get; set; }

    public PriceConfig[] PurchasePrices { get; set; } = [];

    public int AdsPurchaseAmount { get; set; }

    public int AdsAmount { get; set; }
}
