/*
 * Copies the new balance of a main currency into an analytics user property on each wallet change,
 * without its fraction; other currencies are skipped.
 */
using Brightloom.Framework.Analytics;

namespace Brightloom.Vantra.Meta.Economy.Accounts;

[AnalyticsEventRouter]
public sealed class ResourcesAnalyticsRouter : BaseAnalyticsEventRouter
{
    public ResourcesAnalyticsRouter(IWalletEventsEmitter wallet) => wallet.AccountValueChanged += account =>
    {
        if (account.Type is IMainCurrency)
        {
            Report(() => Analytics.SetUserProperty($"res_{account.Type.AnalyticalId}_balance", (int)account.Balance));
        }
    };
}
