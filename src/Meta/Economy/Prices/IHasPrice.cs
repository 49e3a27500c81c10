namespace Brightloom.Vantra.Meta.Economy.Prices;

/// <summary>What an <see cref="IPriceProvider"/> knows the price of.</summary>
public interface IHasPrice;
