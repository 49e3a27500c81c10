/*
 * A currency found by either of two names, HardCurrency or gems; the second also ends its text
 * keys, as in name_gems.
 */
namespace Brightloom.Vantra.Meta.Economy;

/// <summary>Gems: rare.</summary>
[Install]
public sealed class HardCurrency : CurrencyType<HardCurrency>, IMainCurrency
{
    public override string Name => "HardCurrency";

    public override string Alias => "gems";

    public override string AnalyticalId => "hard";
}
