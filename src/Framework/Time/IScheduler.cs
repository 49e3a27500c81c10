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
