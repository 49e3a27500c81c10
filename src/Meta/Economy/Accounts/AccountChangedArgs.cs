namespace Brightloom.Vantra.Meta.Economy.Accounts;

/// <summary>A change of one currency in the wallet; balances and totals are those after it.</summary>
/// <param name="DeltaFree">What was added or spent; after a refund, how the spent total changed.</param>
/// <param name="DeltaPaid">The same for what was paid for.</param>
public sealed record AccountChangedArgs(
    ICurrencyType Type,
    Amount BalanceFree,
    Amount BalancePaid,
    Amount DeltaFree,
    Amount DeltaPaid,
    Amount TotalSpentFree,
    Amount TotalSpentPaid,
    AccountChangeReason ChangeReason)
{
    public Amount Balance => BalanceFree + BalancePaid;
}
