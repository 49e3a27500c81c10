namespace Brightloom.Vantra.Meta.Economy.Prices;

/// <summary>Mark the class with <see cref="InstallAttribute"/>, and the shop finds it.</summary>
public abstract class TypedPriceSpender<T> : IPriceSpender
    where T : IPrice
{
    public bool CanProcess(IPrice price) => price is T;

    public Task<PriceSpendingResult> TrySpend(IPrice price) => TrySpendInternal((T)price);

    protected abstract Task<PriceSpendingResult> TrySpendInternal(T price);
}
