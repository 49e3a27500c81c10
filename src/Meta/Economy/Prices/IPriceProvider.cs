namespace Brightloom.Vantra.Meta.Economy.Prices;

/// <summary>Knows the price of some things. Derive from <see cref="TypedPriceProvider{T}"/>.</summary>
public interface IPriceProvider
{
    bool CanProvidePriceFor(IHasPrice hasPrice);

    IPrice GetPriceFor(IHasPrice hasPrice);
}
