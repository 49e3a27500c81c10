namespace Brightloom.Vantra.Battle.Stage;

/// <summary>
/// Freezes the run without touching the time scale. Pauses aren't counted: one resume ends them all, except the pause at
/// the end of a run. Windows pause with a <see cref="PauseGameWhenActive"/>.
/// </summary>
public interface IGamePause
{
    bool IsPaused { get; }

    /// <param name="placement">Who pauses, for the log.</param>
    void Pause(string placement);

    void Resume(string placement);

    /// <summary>The run has ended. A window that still closes doesn't set the battle going again.</summary>
    void PauseForGood(string placement);
}

/// <inheritdoc cref="IGamePause"/>
public sealed class GamePause(BattleRun battle, IGameStageDirector director, IReadOnlyList<IGamePauseListener> listeners) : IGamePause
{
    private bool isForGood;

    public bool IsPaused => battle.IsPaused;

    public void Pause(string placement)
    {
        Log.Info("Game Paused: " + placement);
        battle.Pause();
        director.Pause();
        foreach (IGamePauseListener listener in listeners)
        {
            Safely.Run(listener.OnPause, listener.GetType().Name);
        }
    }

    public void Resume(string placement)
    {
        if (isForGood)
        {
            return;
        }

        Log.Info("Game Resumed: " + placement);
        battle.Resume();
        director.Resume();
        foreach (IGamePauseListener listener in listeners)
        {
            Safely.Run(listener.OnResume, listener.GetType().Name);
        }
    }

    public void PauseForGood(string placement)
    {
        isForGood = true;
        Pause(placement);
    }
}

/// <summary>Every service bound to this is told when the battle is paused and when it goes on.</summary>
public interface IGamePauseListener
{
    void OnPause();

    void OnResume();
}
