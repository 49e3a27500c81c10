using Brightloom.Framework.Analytics.Events;
using Brightloom.Framework.Analytics.Trackers;
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Framework.Analytics;

[Install]
public sealed class AnalyticsInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services)
    {
        services.Add<IAnalytics, IAnalyticsEventsEmitter>().ImplementedBy<Analytics>().AsSingleton();
        services.Add<IAnalyticalEventDataProvider>().ImplementedBy<AnalyticalEventDataProvider>().AsSingleton();
        services.Add<IAnalyticsEventDataExtender>().ImplementedBy<AnalyticsEventDataExtender>().AsSingleton();
        services.Add<EventLog>().ImplementedBy<EventLog>().AsSingleton();
    }
}
