/*
 * Switches the annotations of StagePerformanceTracker on; false when unset.
 */
using Keystave.Configuration;

namespace Brightloom.Vantra.Analytics.Performance;

public sealed class PerformanceTunerConfig : ConfigFile, IPerformanceTunerConfig
{
    public bool ShouldSetAnnotationsOnEpisode { get; set; }
}
