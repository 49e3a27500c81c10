namespace Brightloom.Vantra.Meta.Economy.Prices;

/// <summary>Who can't pay it in the first currency pays in the other.</summary>
public sealed record AlternateCurrencyPrice(CurrencyPackSummary Currency, CurrencyPackSummary Alternate) : ICurrencyPrice;
