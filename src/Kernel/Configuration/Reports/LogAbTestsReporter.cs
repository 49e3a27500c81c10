using Brightloom.Engine;

namespace Keystave.Configuration.Reports;

/// <summary>Leaves a line in the log, so that a developer sees which variant he is looking at.</summary>
internal sealed class LogAbTestsReporter : IABTestsReporter
{
    public void ReportActiveTests(IReadOnlyDictionary<string, string> tests)
    {
        if (tests.Count > 0)
        {
            Log.Info("A/B tests: " + string.Join(", ", tests.Select(test => $"{test.Value}:{test.Key}")));
        }
    }

    public void ReportTestActivation(ConfigFile config)
    {
    }
}
