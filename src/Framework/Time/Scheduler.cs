using Keystave;

namespace Brightloom.Framework.Time;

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
