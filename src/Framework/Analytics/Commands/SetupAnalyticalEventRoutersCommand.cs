using Keystave.Commands;
using Keystave.Injection;

namespace Brightloom.Framework.Analytics.Commands;

/// <summary>Creates the routers of all features. From then on the services that they listen to keep them alive.</summary>
public sealed class SetupAnalyticalEventRoutersCommand(
    IAttributedInstancesFactory<AnalyticsEventRouterAttribute, BaseAnalyticsEventRouter> routers) : ExecutableCommand
{
    protected override void ExecuteInternal() => _ = routers.GetInstances().Count();
}
