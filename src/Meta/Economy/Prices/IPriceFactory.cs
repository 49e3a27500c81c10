namespace Brightloom.Vantra.Meta.Economy.Prices;

/// <summary>Knows what anything costs at the moment.</summary>
public interface IPriceFactory
{
    IPrice PreparePriceFor(IHasPrice hasPrice);
}
