/*
 * Works out when the last missing point of energy returns and gives the base class that one delay,
 * or none.
 */
using Brightloom.Framework.Time;
using Brightloom.Vantra.Meta.Energy;

namespace Brightloom.Vantra.Notifications;

/// <summary>Calls the player when all their energy is back.</summary>
[Install]
public sealed class EnergyNotificationsProvider(
    INotificationsConfig config, TimeProvider device, IEnergy energy, IEnergyConfig energyConfig, ITimeProvider time)
    : GameNotificationsProvider("energy_full", config, device)
{
    protected override IEnumerable<TimeSpan> Delays()
    {
        int missing = energy.MaxValue - energy.CurrentValue;
        // The first point comes at NextRestoreTime, the other missing - 1 take RefreshSeconds
        // each. With 3 missing, the next in 40 s and 300 s a point, the delay is 40 + 2 * 300 =
        // 640 s.
        return missing > 0 && energy.NextRestoreTime < DateTime.MaxValue
            ? [energy.NextRestoreTime - time.CurrentTime + TimeSpan.FromSeconds((missing - 1.0) * energyConfig.RefreshSeconds)]
            : [];
    }
}
