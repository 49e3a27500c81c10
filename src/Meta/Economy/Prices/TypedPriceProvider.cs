namespace Brightloom.Vantra.Meta.Economy.Prices;

/// <summary>
/// Knows the price of one kind of things. Mark the class with <see cref="InstallAttribute"/>, and the factory finds it.
/// </summary>
public abstract class TypedPriceProvider<T> : IPriceProvider
    where T : IHasPrice
{
    public bool CanProvidePriceFor(IHasPrice hasPrice) => hasPrice is T;

    public IPrice GetPriceFor(IHasPrice hasPrice) => GetPriceInternal((T)hasPrice);

    protected abstract IPrice GetPriceInternal(T hasPrice);
}
