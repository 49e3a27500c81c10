namespace Brightloom.Vantra.Meta.Economy.Prices;

[Install]
internal sealed class FreePriceSpender : TypedPriceSpender<FreePrice>
{
    protected override Task<PriceSpendingResult> TrySpendInternal(FreePrice price) => Task.FromResult(PriceSpendingResult.Success(price));
}
