/*
 * Passes the state of A/B tests on to analytics: running tests as a user property, an activation
 * as an event.
 */
using Brightloom.Framework.Analytics;
using Keystave.Configuration;

namespace Brightloom.Vantra.App;

/// <summary>Lets the analytics tell the players of an A/B test apart.</summary>
internal sealed class AnalyticsAbTestsReporter(IAnalytics analytics) : IABTestsReporter
{
    /// <summary>
    /// A test with key "speed" and value "b" is sent as "b:speed".
    /// </summary>
    public void ReportActiveTests(IReadOnlyDictionary<string, string> tests) =>
        analytics.SetUserProperty("ab_test", tests.Select(test => $"{test.Value}:{test.Key}").ToList());

    public void ReportTestActivation(ConfigFile config)
    {
        if (config.ActivationEvent is { } activation)
        {
            analytics.TrackGameEvent(activation, []);
        }
    }
}
