using Keystave;

namespace Brightloom.Framework.Time;

/// <summary>
/// Runs an action once when the time of day has come. Nothing is saved: plan again at the next start. For seconds of the
/// game use <see cref="Engine.Tasks.Waits"/>.
/// </summary>
public interface IScheduler
{
    /// <summary>At the earliest in the next frame, also when there is no delay.</summary>
    ScheduledAction ScheduleIn(TimeSpan delay, Action action);

    /// <param name="time">In UTC; what is already past runs in the next frame.</param>
    ScheduledAction ScheduleTo(DateTime time, Action action);
}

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

/// <inheritdoc cref="IScheduler"/>
public sealed class Scheduler(ITimeProvider time) : IScheduler, ITickable
{
    private readonly List<ScheduledAction> pending = [];
    private readonly List<ScheduledAction> due = [];

    // Before this moment a frame has nothing to do here, however many actions wait.
    private DateTime nextLook = DateTime.MaxValue;

    internal DateTime CurrentTime => time.CurrentTime;

    public ScheduledAction ScheduleIn(TimeSpan delay, Action action) => ScheduleTo(CurrentTime + delay, action);

    public ScheduledAction ScheduleTo(DateTime time, Action action)
    {
        var scheduled = new ScheduledAction(this, time, action);
        pending.Add(scheduled);
        LookAt(time);
        return scheduled;
    }

    /// <summary>Runs what is due, the newest first. What these actions plan themselves has its turn in the next frame.</summary>
    public void Tick()
    {
        DateTime now = CurrentTime;
        if (now >= nextLook)
        {
            TakeDue(now);
            for (int i = due.Count - 1; i >= 0; i--)
            {
                Run(due[i]);
            }

            due.Clear();
        }
    }

    /// <summary>In the next frame, to forget what was cancelled.</summary>
    internal void LookThrough() => nextLook = DateTime.MinValue;

    private void TakeDue(DateTime now)
    {
        nextLook = DateTime.MaxValue;
        pending.RemoveAll(action =>
        {
            if (!action.IsCanceled && action.ScheduledTime > now)
            {
                LookAt(action.ScheduledTime);
                return false;
            }

            due.Add(action);
            return true;
        });
    }

    private static void Run(ScheduledAction action)
    {
        // An action that ran just before may have cancelled this one.
        if (action.IsCanceled)
        {
            return;
        }

        try
        {
            action.Invoke();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"Scheduled action {action}");
        }
    }

    private void LookAt(DateTime time) => nextLook = time < nextLook ? time : nextLook;
}
