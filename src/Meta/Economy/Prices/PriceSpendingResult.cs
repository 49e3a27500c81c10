namespace Brightloom.Vantra.Meta.Economy.Prices;

/// <param name="ResolvedPrices">What was paid.</param>
public sealed record PriceSpendingResult(bool IsSuccess, IReadOnlyList<IResolvedPrice> ResolvedPrices)
{
    public static PriceSpendingResult Fail { get; } = new(false, []);

    public static PriceSpendingResult Success(params IReadOnlyList<IResolvedPrice> prices) => new(true, prices);
}
