namespace Brightloom.Vantra.Battle.Stage;

/// <summary>Tells when a run begins and when the last of it is cleared away.</summary>
public interface IStageEventEmitter
{
    event Action? StageStarted;

    event Action? StageFinished;
}

/// <summary>For the flow of the stage alone; others listen to <see cref="IStageEventEmitter"/>.</summary>
public interface IStageEventsInvoker
{
    void InvokeStartStage();

    void InvokeStageFinished();
}

/// <inheritdoc cref="IStageEventEmitter"/>
public sealed class StageEventEmitter : IStageEventEmitter, IStageEventsInvoker
{
    public event Action? StageStarted;

    public event Action? StageFinished;

    public void InvokeStartStage() => StageStarted.Raise();

    public void InvokeStageFinished() => StageFinished.Raise();
}
