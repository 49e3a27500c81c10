/*
 * Gathers test names and variants from the configurations registered so far into one map for the
 * reporters.
 */
using Keystave.Commands;
using Keystave.Configuration.Reports;

namespace Keystave.Configuration.Commands;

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
                // Configurations of the same test share one entry, and the last registered wins; a
                // missing variant becomes an empty text.
                tests[name] = config.AbTestVariant ?? "";
            }
        }

        foreach (IABTestsReporter reporter in reporters)
        {
            reporter.ReportActiveTests(tests);
        }
    }
}
