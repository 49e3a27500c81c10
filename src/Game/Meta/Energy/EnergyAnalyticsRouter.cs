/*
 * Subscribes on construction and reports the current energy as a user property at each change.
 */
using Brightloom.Framework.Analytics;

namespace Brightloom.Vantra.Meta.Energy;

[AnalyticsEventRouter]
public sealed class EnergyAnalyticsRouter : BaseAnalyticsEventRouter
{
    public EnergyAnalyticsRouter(IEnergyEventsEmitter energy) =>
        energy.EnergyChanged += (current, _) => Report(() => Analytics.SetUserProperty("res_energy_balance", current));
}
