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

/// <summary>Ids of the analytics modules, of which every run leaves some out.</summary>
public static class AnalyticsModules
{
    /// <summary>The real service, without which <see cref="Mock"/> takes its place.</summary>
    public const string Live = "framework.analytics";

    public const string Mock = "framework.analytics.mock";

    /// <summary>Trackers of services that have no client on a desktop.</summary>
    public static readonly string[] OutsideServices =
        ["framework.analytics.mobile", "framework.analytics.product", "framework.analytics.social", "analytics.attribution"];
}
