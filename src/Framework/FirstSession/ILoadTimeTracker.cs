namespace Brightloom.Framework.FirstSession;

/// <summary>Measures how long the player waits for the game, which is less than the time it takes.</summary>
public interface ILoadTimeTracker
{
    void StartTracking();

    LoadingLog StopTracking();

    void StartContentLoadTracking();

    void StopContentLoadTracking();
}
