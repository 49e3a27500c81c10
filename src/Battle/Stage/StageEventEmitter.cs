/*
 * Turns calls made through IStageEventsInvoker into events for IStageEventEmitter's subscribers,
 * who run before the call returns.
 */
namespace Brightloom.Vantra.Battle.Stage;

/// <inheritdoc cref="IStageEventEmitter"/>
public sealed class StageEventEmitter : IStageEventEmitter, IStageEventsInvoker
{
    public event Action? StageStarted;

    public event Action? StageFinished;

    /// <summary>
    /// The event is null while nobody subscribes.
    /// </summary>
    public void InvokeStartStage() => StageStarted?.Invoke();

    public void InvokeStageFinished() => StageFinished?.Invoke();
}
