using Keystave.Commands;

namespace Keystave.Configuration;

/// <summary>Is told about the A/B tests that this player takes part in. Every bound one is called.</summary>
public interface IABTestsReporter
{
    /// <param name="tests">The variant of each active test, by the test's name.</param>
    void ReportActiveTests(IReadOnlyDictionary<string, string> tests);

    /// <summary>A remote text that names an activation event took effect.</summary>
    /// <param name="config">Only the metadata of that text.</param>
    void ReportTestActivation(ConfigFile config);
}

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

/// <summary>Says in which A/B tests this player takes part.</summary>
public sealed class ReportActiveAbTestsCommand(IConfigsRegistry registry, IReadOnlyList<IABTestsReporter> reporters) : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
        var tests = new Dictionary<string, string>();
        foreach (ConfigFile config in registry.AllConfigs)
        {
            if (config.AbTestName is { } name)
            {
                tests[name] = config.AbTestVariant ?? "";
            }
        }

        foreach (IABTestsReporter reporter in reporters)
        {
            reporter.ReportActiveTests(tests);
        }
    }
}
