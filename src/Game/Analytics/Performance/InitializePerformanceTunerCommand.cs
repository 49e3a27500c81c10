namespace Brightloom.Vantra.Analytics.Performance;

/// <summary>Holds the launch until the tuner runs. Nobody is kept from playing because their speed can't be measured.</summary>
public sealed class InitializePerformanceTunerCommand(IGamePerformanceTuner tuner) : ExecutableCommand
{
    protected override void ExecuteInternal() => CompleteAfter(tuner.Initialize(), isOptional: true);
}
