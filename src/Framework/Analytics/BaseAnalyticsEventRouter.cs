using Keystave.Injection;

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
