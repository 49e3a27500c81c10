/*
 * Ends the launch recording, found by the id that TrackPerformanceLoadCommand started it with.
 */
namespace Brightloom.Vantra.Analytics.Performance;

public sealed class StopPerformanceLoadCommand(IGamePerformanceTuner tuner) : ExecutableCommand
{
    protected override void ExecuteInternal() => tuner.StopLoadingTime(PerformanceGroup.Launch, TrackPerformanceLoadCommand.Id);
}
