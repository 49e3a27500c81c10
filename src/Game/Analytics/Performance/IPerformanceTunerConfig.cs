using Keystave.Configuration;

namespace Brightloom.Vantra.Analytics.Performance;

[Config("performance_tuner", typeof(PerformanceTunerConfig))]
public interface IPerformanceTunerConfig
{
    /// <summary>Whether a stage says again and again how far it is.</summary>
    bool ShouldSetAnnotationsOnEpisode { get; }
}
