namespace Brightloom.Vantra.Battle.Rules.Episodes;

/// <summary>The clock of the night: plays its timeline, which sends the waves and ends the run.</summary>
public interface IGameStageDirector
{
    /// <summary>Seconds that the timeline has played; it stands still during a pause and while a boss lives.</summary>
    float Time { get; }

    /// <summary>When the entry starts that ends last, in seconds.</summary>
    float Duration { get; }

    /// <summary>No boss comes after the one who is fought; false in a night without any.</summary>
    bool IsLastBoss { get; }

    void Start(StageData stage);

    void Pause();

    /// <summary>Does nothing while the director is suspended.</summary>
    void Resume();

    /// <summary>Keeps the timeline standing after a pause, however often others resume it. It doesn't pause by itself.</summary>
    void Suspend(bool value);

    void Stop();

    /// <summary>Moves the clock, for developers. What should have started by then doesn't start any more.</summary>
    void RewindTo(float time);
}

/// <summary>Every service bound to this is told the time of the timeline in each frame in which it goes on.</summary>
public interface IGameStageTimeProcessor
{
    void Process(float time);
}

/// <summary>For services that outlive a run: the director of the latest one, null before the first.</summary>
public sealed class GameStageDirectorHandler
{
    public IGameStageDirector? Director { get; internal set; }
}

public enum TimelineState
{
    Stopped,
    Running,
    Paused,
}

/// <inheritdoc cref="IGameStageDirector"/>
public sealed class GameStageDirector(IWavesHandler waves, GameStageDirectorHandler handler, IGameStageTimeProcessor[] listeners)
    : IGameStageDirector
{
    private bool isSuspended;

    public TimelineState State { get; private set; }

    public float Time { get; private set; }

    public float Duration => waves.Last;

    public bool IsLastBoss => waves.GetAllClips().LastOrDefault(entry => entry.Playable is BossWaveBehaviour) is { } last && last.Start <= Time;

    public void Start(StageData stage)
    {
        waves.Setup(stage);
        handler.Director = this;
        State = TimelineState.Running;
    }

    public void Tick(float delta)
    {
        if (State == TimelineState.Running)
        {
            SetTime(Time + delta);
            waves.TryStartWave(Time);
            waves.TryStopWave(Time);
        }
    }

    public void Pause() => State = State == TimelineState.Running ? TimelineState.Paused : State;

    public void Resume() => State = State == TimelineState.Paused && !isSuspended ? TimelineState.Running : State;

    public void Suspend(bool value) => isSuspended = value;

    public void Stop()
    {
        State = TimelineState.Stopped;
        Time = 0;
    }

    public void RewindTo(float time)
    {
        SetTime(Math.Clamp(time, 0, Duration - 1));
        waves.Rewind(Time);
        isSuspended = false;
    }

    private void SetTime(float time)
    {
        Time = time;
        foreach (IGameStageTimeProcessor listener in listeners)
        {
            listener.Process(time);
        }
    }
}

/// <summary>The timeline goes on with the battle.</summary>
public sealed class PlayTimelineSystem(World world, GameStageDirector director) : EntitySystem(world)
{
    protected override void OnUpdate() => director.Tick(Delta);
}
