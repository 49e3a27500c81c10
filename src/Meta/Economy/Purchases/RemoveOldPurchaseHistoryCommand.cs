using Brightloom.Framework.Connectivity;
using Brightloom.Framework.RefreshTime;
using Keystave.Commands;

namespace Brightloom.Vantra.Meta.Economy.Purchases;

/// <summary>
/// Forgets the purchases of other days, once it is sure which day it is. Some lie in the future: the device's clock was
/// wrong, and they would count until then.
/// </summary>
public sealed class RemoveOldPurchaseHistoryCommand(
    IRefreshTime refreshTime, IPurchaseHistoryCleaner history, IConnectivityChecker connectivity) : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
        if (connectivity.IsConnected())
        {
            DateTime today = refreshTime.LastRefreshTime;
            history.RemoveAll(entry => entry.Time < today || entry.Time >= today.AddDays(1));
        }
    }
}
