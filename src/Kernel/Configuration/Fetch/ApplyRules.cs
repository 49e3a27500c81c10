namespace Keystave.Configuration.Fetch;

/// <summary>Turns each <see cref="ApplyMode"/> into what it means in this run, which is already counted.</summary>
internal sealed class ApplyRules(IVersionRunsCounter runs, IVersionProvider version, AppliedConfigs applied)
{
    public ApplyRule For(ApplyMode mode, string key)
    {
        bool isNew = !applied.Has(key, version.FullVersion);
        return mode switch
        {
            ApplyMode.EveryTimeCache => new(true, IsKept: true),
            ApplyMode.OncePerVersion => new(isNew, IsKept: true),
            ApplyMode.OncePerVersionFirstRun => new(isNew && runs.GetTotalRunsOfCurrentVersion() == 1, IsKept: true),
            ApplyMode.OncePerVersionOnFirstSession => new(runs.GetTotalRuns() == 1, IsKept: true),
            ApplyMode.OnFirstSession => new(runs.GetTotalRuns() == 1, IsKept: true, OutlivesVersion: true),
            _ => new(true),
        };
    }
}

/// <summary>What happens to one remote text in this run.</summary>
/// <param name="IsKept">For later runs of this version.</param>
/// <param name="OutlivesVersion">Kept until the version that the text names.</param>
internal readonly record struct ApplyRule(bool Applies, bool IsKept = false, bool OutlivesVersion = false);
