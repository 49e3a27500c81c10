namespace Brightloom.Vantra.Battle.Stage;

/// <summary>For the flow of the stage alone; others listen to <see cref="IStageEventEmitter"/>.</summary>
public interface IStageEventsInvoker
{
    void InvokeStartStage();

    void InvokeStageFinished();
}
