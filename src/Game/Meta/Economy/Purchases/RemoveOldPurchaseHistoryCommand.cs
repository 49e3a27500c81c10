using Brightloom.Framework.Connectivity;
using Brightloom.Framework.RefreshTime;
using Keystave.Commands;

namespace Brightloom.Vantra.Meta.Economy.Purchases;

/// <summary>Forgets the purchases of past days, once it is sure which day it is.</summary>
public sealed class RemoveOldPurchaseHistoryCommand(
    IRefreshTime refreshTime, IPurchaseHistoryCleaner history, IConnectivityChecker connectivity) : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
        if (connectivity.IsConnected())
        {
            history.RemoveAll(entry => entry.Time < refreshTime.LastRefreshTime);
        }
    }
}
