using Keystave.Commands;
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Framework.Analytics;

/// <summary>
/// Turns the events of one feature into reports, so that the feature knows nothing of analytics. Derive, mark the class
/// with <see cref="AnalyticsEventRouterAttribute"/>, subscribe in the constructor and answer with <see cref="Report"/>.
/// </summary>
public abstract class BaseAnalyticsEventRouter
{
    [Inject]
    protected IAnalytics Analytics { get; private set; } = null!;

    /// <summary>Gathers and sends a report; an error in it is logged and never reaches the feature that raised the event.</summary>
    protected void Report(Action report) => Safely.Run(report, GetType().Name);
}

/// <summary>On a <see cref="BaseAnalyticsEventRouter"/> that the launch creates.</summary>
public sealed class AnalyticsEventRouterAttribute : KeystaveAttribute;

/// <summary>Creates the routers of all features. From then on the services that they listen to keep them alive.</summary>
public sealed class SetupAnalyticalEventRoutersCommand(
    IAttributedInstancesFactory<AnalyticsEventRouterAttribute, BaseAnalyticsEventRouter> routers) : ExecutableCommand
{
    protected override void ExecuteInternal() => _ = routers.GetInstances().Count();
}
