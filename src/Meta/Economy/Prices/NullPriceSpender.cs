namespace Brightloom.Vantra.Meta.Economy.Prices;

[Install]
internal sealed class NullPriceSpender : TypedPriceSpender<NullPrice>
{
    protected override Task<PriceSpendingResult> TrySpendInternal(NullPrice price) => Task.FromResult(PriceSpendingResult.Fail);
}
