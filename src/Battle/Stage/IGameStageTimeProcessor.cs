namespace Brightloom.Vantra.Battle.Stage;

/// <summary>Every service bound to this is told how far the run's timeline is, in each frame in which it goes on.</summary>
public interface IGameStageTimeProcessor
{
    /// <param name="time">In seconds.</param>
    void Process(float time);
}
