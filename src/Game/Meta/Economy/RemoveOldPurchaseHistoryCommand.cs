using Keystave.Commands;

namespace Brightloom.Vantra.Meta.Economy;

/// <summary>Forgets purchases of past days. There is no purchase history yet.</summary>
public sealed class RemoveOldPurchaseHistoryCommand : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
    }
}
