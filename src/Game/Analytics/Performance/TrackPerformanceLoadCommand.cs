namespace Brightloom.Vantra.Analytics.Performance;

/// <summary>The launch is measured from here to <see cref="StopPerformanceLoadCommand"/>.</summary>
public sealed class TrackPerformanceLoadCommand(IGamePerformanceTuner tuner) : ExecutableCommand
{
    internal const string Id = "Launch";

    protected override void ExecuteInternal() =>
        tuner.TrackLoadingTime(PerformanceGroup.Launch, new PerformanceAnnotation(-1, 0, PerformanceState.Loading), Id);
}
