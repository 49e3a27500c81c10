/*
 * Registers the settings, time server client, clock and scheduler of the time services.
 */
using Keystave;
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Framework.Time;

[Install]
public sealed class TimeInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services)
    {
        services.Add<TimeSettings>().ImplementedByInstance(AppSettings.Get<TimeSettings>() ?? new TimeSettings());
        services.Add<INetworkTimeProvider>().ImplementedBy<NtpTimeProvider>().AsSingleton();
        // All four share one clock, so a validation through ITimeValidator corrects the time that
        // ITimeProvider gives.
        services.Add(typeof(ITimeProvider), typeof(IValidatedTimeProvider), typeof(ITimeValidator), typeof(IConfigurableTime))
            .ImplementedBy<TrustedClock>().AsSingleton();
        // Tick must reach the same instance that holds the planned actions.
        services.Add<IScheduler, ITickable>().ImplementedBy<Scheduler>().AsSingleton();
    }
}
