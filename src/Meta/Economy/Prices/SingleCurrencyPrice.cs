namespace Brightloom.Vantra.Meta.Economy.Prices;

public sealed record SingleCurrencyPrice(CurrencyPackSummary Currency) : ICurrencyPrice, IResolvedPrice
{
    public SingleCurrencyPrice(Currency currency)
        : this(new CurrencyPackSummary(currency))
    {
    }
}
