using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Framework.Analytics.Mock;

/// <summary>Takes the place of <see cref="AnalyticsInstaller"/>: a run leaves out the one or the other.</summary>
[Install]
public sealed class MockAnalyticsInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services) => services.Add<IAnalytics>().ImplementedBy<MockAnalytics>().AsSingleton();
}
