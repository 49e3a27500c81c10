namespace Brightloom.Framework.Time;

/// <summary>One planned action: ask it how long it takes, or cancel it.</summary>
public sealed class ScheduledAction
{
    private readonly Scheduler scheduler;
    private readonly Action action;

    internal ScheduledAction(Scheduler scheduler, DateTime time, Action action)
    {
        this.scheduler = scheduler;
        this.action = action;
        ScheduledTime = time;
        StartTime = scheduler.CurrentTime;
    }

    public DateTime ScheduledTime { get; }

    /// <summary>When the waiting began; move it to count time that passed before.</summary>
    public DateTime StartTime { get; set; }

    public bool IsCanceled { get; private set; }

    public bool IsReady => TimeLeft <= TimeSpan.Zero;

    /// <summary>Negative once it is due.</summary>
    public TimeSpan TimeLeft => ScheduledTime - scheduler.CurrentTime;

    public TimeSpan TotalDuration => ScheduledTime - StartTime;

    /// <summary>More than <see cref="TotalDuration"/> when it runs late, as after a sleep of the machine.</summary>
    public TimeSpan TimePassed => scheduler.CurrentTime - StartTime;

    public void Cancel()
    {
        IsCanceled = true;
        scheduler.LookThrough();
    }

    public override string ToString() => $"{action.Method.DeclaringType?.Name}.{action.Method.Name} at {ScheduledTime:u}";

    internal void Invoke() => action();
}
