/*
 * Holds single steps of a stage's start as commands, so that they can be run in sequence. Each
 * does its work in ExecuteInternal, and a step that has to wait passes its task to CompleteAfter,
 * which ties the command's end to that task.
 */
using Brightloom.Engine.Tasks;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Flow.Environments;
using Keystave;

namespace Brightloom.Vantra.Stage;

// The steps of StageFlow's start that belong to nobody else, in their order.

/// <summary>The simulation keeps the pace that it has chosen.</summary>
internal sealed class ResetTimeScaleCommand(FrameClock clock, IEnvironmentChecker environment) : ExecutableCommand
{
    /// <summary>
    /// Under simulation the scale is assigned to itself and so stays as chosen; elsewhere a
    /// leftover scale of 0.5, for example, goes back to 1.
    /// </summary>
    protected override void ExecuteInternal() =>
        clock.Scale = environment.IsCurrentEnvironment<SimulationStageEnvironment>() ? clock.Scale : 1;
}

internal sealed class WaitFrameCommand(Waits waits) : ExecutableCommand
{
    protected override void ExecuteInternal() => CompleteAfter(waits.NextFrame());
}

/// <summary>
/// The duration comes from whoever creates the command, while Waits is injected as a property.
/// </summary>
internal sealed class DelayCommand(double seconds) : ExecutableCommand
{
    [Inject]
    private Waits Waits { get; set; } = null!;

    protected override void ExecuteInternal() => CompleteAfter(Waits.Seconds(seconds));
}

internal sealed class PreProcessStageCommand(IReadOnlyList<IStagePreProcessor> processors) : ExecutableCommand
{
    protected override void ExecuteInternal() => CompleteAfter(Process());

    private async Task Process()
    {
        // Processors run one after another in list order. One that throws keeps the later ones
        // from running.
        foreach (IStagePreProcessor processor in processors)
        {
            await processor.Process();
        }
    }
}

/// <summary>Gives the hero his first weapon.</summary>
internal sealed class SelectWeaponToStartWithCommand(IWeaponSelector selector) : ExecutableCommand
{
    protected override void ExecuteInternal() => CompleteAfter(selector.Select());
}

/// <summary>The fight goes on whatever comes of this.</summary>
internal sealed class NotifyStageStartedCommand(
    IReadOnlyList<IStageStartingListener> starting, IReadOnlyList<IStageStartedListener> started) : ExecutableCommand
{
    protected override void ExecuteInternal() => CompleteAfter(Notify());

    private async Task Notify()
    {
        // Awaited before the next line, so that started listeners are told only once the starting
        // ones are through.
        await starting.Tell(listener => listener.OnStageStarting());
        await started.Tell(listener => listener.OnStageStarted());
    }
}
