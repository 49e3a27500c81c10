namespace Keystave.Configuration.Reports;

/// <summary>Is told about the A/B tests that this player takes part in. Every bound one is called.</summary>
public interface IABTestsReporter
{
    /// <param name="tests">The variant of each active test, by the test's name.</param>
    void ReportActiveTests(IReadOnlyDictionary<string, string> tests);

    /// <summary>A remote text that names an activation event took effect.</summary>
    /// <param name="config">Only the metadata of that text.</param>
    void ReportTestActivation(ConfigFile config);
}
