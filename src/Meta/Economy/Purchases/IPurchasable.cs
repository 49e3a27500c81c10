namespace Brightloom.Vantra.Meta.Economy.Purchases;

/// <summary>Anything that <see cref="IShop"/> sells. An <see cref="IPriceProvider"/> knows its price.</summary>
public interface IPurchasable : IHasPrice;
