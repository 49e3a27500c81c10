namespace Brightloom.Vantra.Meta.Economy;

/// <summary>Gold: earned by playing.</summary>
[Install]
public sealed class SoftCurrency : CurrencyType<SoftCurrency>, IMainCurrency
{
    public override string Name => "SoftCurrency";

    public override string Alias => "gold";

    public override string AnalyticalId => "soft";
}
