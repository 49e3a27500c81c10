namespace Brightloom.Vantra.Meta.Economy.Prices;

/// <summary>Pays one kind of price. Derive from <see cref="TypedPriceSpender{T}"/>.</summary>
public interface IPriceSpender
{
    bool CanProcess(IPrice price);

    /// <summary>Takes all of the price or nothing. Who fails has told the player why.</summary>
    Task<PriceSpendingResult> TrySpend(IPrice price);
}
