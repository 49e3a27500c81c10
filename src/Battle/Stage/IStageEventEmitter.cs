namespace Brightloom.Vantra.Battle.Stage;

/// <summary>Tells when a run begins and when the last of it is cleared away.</summary>
public interface IStageEventEmitter
{
    event Action? StageStarted;

    event Action? StageFinished;
}
