using Brightloom.Vantra.Battle.Rules.Episodes;

namespace Brightloom.Vantra.Analytics.Performance;

/// <summary>Tells the tuner every half minute how far the night is: the later, the more there is to do.</summary>
internal sealed class StagePerformanceTracker(IGamePerformanceTuner tuner, IPerformanceTunerConfig config) : IGameStageTimeProcessor
{
    private const int Period = 30;

    private int told;

    public void Process(float time)
    {
        int reached = (int)time / Period;
        if (config.ShouldSetAnnotationsOnEpisode && reached != told)
        {
            told = reached;
            tuner.SetAnnotation(tuner.GetAnnotation() with { EpisodeTime = reached * Period });
        }
    }
}
