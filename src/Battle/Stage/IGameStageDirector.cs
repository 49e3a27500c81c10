namespace Brightloom.Vantra.Battle.Stage;

/// <summary>Plays the night's timeline: sends its waves, counts its time and ends it.</summary>
public interface IGameStageDirector
{
    /// <summary>Seconds that the timeline has played; it stands still during a pause.</summary>
    float Time { get; }

    /// <summary>When the last entry of the timeline starts, in seconds.</summary>
    float Duration { get; }

    void Start(StageData stage);

    void Pause();

    void Resume();

    void Stop();
}
