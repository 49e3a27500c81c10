/*
 * Copies the current energy into a user property at each EnergyChanged; the maximum isn't
 * reported.
 */
using Brightloom.Framework.Analytics;

namespace Brightloom.Vantra.Meta.Energy;

[AnalyticsEventRouter]
public sealed class EnergyAnalyticsRouter : BaseAnalyticsEventRouter
{
    public EnergyAnalyticsRouter(IEnergyEventsEmitter events) =>
        events.EnergyChanged += energy => Report(() => Analytics.SetUserProperty("res_energy_balance", energy.Current));
}
