namespace Brightloom.Vantra.Meta.Economy.Prices;

public interface ICurrencyPrice : IPrice
{
    CurrencyPackSummary Currency { get; }
}
