using Brightloom.Vantra.Meta.Economy.Packs;

namespace Brightloom.Vantra.Meta.Economy.Prices;

public interface ICurrencyPrice : IPrice
{
    CurrencyPackSummary Currency { get; }
}
