using Brightloom.Engine.Scenes;
using Brightloom.Framework.Time;
using Keystave.Configuration;
using Keystave.Modules;

namespace Brightloom.Framework.RefreshTime;

/// <summary>The game's day, which changes for every player at the same hour. Daily features keep the last day they saw.</summary>
public interface IRefreshTime
{
    /// <summary>The year times 1000 plus the day of the year: 2026001 is the first day of 2026.</summary>
    int CurrentDay { get; }

    TimeSpan TimeTillRefresh { get; }

    /// <summary>When the current day began, in UTC.</summary>
    DateTime LastRefreshTime { get; }

    /// <summary>From now on the actions of <see cref="IRefreshTimeScheduler"/> run when a day begins.</summary>
    void Initialize();
}

/// <summary>Runs actions whenever a new game day begins, those of higher priority first.</summary>
public interface IRefreshTimeScheduler
{
    void ExecuteOnRefresh(Action action, Priority priority) => ExecuteOnRefresh(() => true, action, priority);

    /// <summary>As long as the component exists.</summary>
    void ExecuteOnRefresh(Component ifActive, Action action, Priority priority) => ExecuteOnRefresh(() => ifActive.Exists, action, priority);

    /// <summary>Until a day begins on which <paramref name="ifActive"/> is false.</summary>
    void ExecuteOnRefresh(Func<bool> ifActive, Action action, Priority priority);
}

/// <summary>Knows the game's day and runs what is to happen at its start.</summary>
public sealed class RefreshTime(IRefreshTimeConfig config, ITimeProvider time, IScheduler scheduler) : IRefreshTime, IRefreshTimeScheduler
{
    private static readonly Priority[] Priorities = [.. Enum.GetValues<Priority>().OrderDescending()];

    private readonly List<Entry> entries = [];
    private ScheduledAction? next;

    /// <summary>The day that the actions have seen last.</summary>
    private DateTime? seen;

    public int CurrentDay => (DayStart.Year * 1000) + DayStart.DayOfYear;

    public DateTime LastRefreshTime => DayStart + Offset;

    public TimeSpan TimeTillRefresh
    {
        get
        {
            TimeSpan sinceRefresh = (time.CurrentTime - Offset).TimeOfDay;
            return TimeSpan.FromDays(1) - sinceRefresh;
        }
    }

    private TimeSpan Offset => TimeSpan.FromHours(config.HoursToRefresh);

    private DateTime DayStart => (time.CurrentTime - Offset).Date;

    public void Initialize()
    {
        next?.Cancel();
        if (seen is null || seen == DayStart)
        {
            ScheduleNext();
        }
        else
        {
            // It has become another day while nobody could be sure of it, as in a game that was started without a connection.
            next = scheduler.ScheduleTo(LastRefreshTime, RefreshAll);
        }
    }

    public void ExecuteOnRefresh(Func<bool> ifActive, Action action, Priority priority)
    {
        seen ??= DayStart;
        entries.Add(new Entry(ifActive, action, priority));
    }

    private void ScheduleNext() => next = scheduler.ScheduleTo(LastRefreshTime.AddDays(1), RefreshAll);

    private void RefreshAll()
    {
        ScheduleNext();
        seen = DayStart;
        foreach (Priority priority in Priorities)
        {
            // An action may add others: those of lower priority still have their turn today, the rest tomorrow.
            foreach (Entry entry in entries.FindAll(entry => entry.Priority == priority))
            {
                Refresh(entry);
            }
        }
    }

    private void Refresh(Entry entry)
    {
        try
        {
            if (entry.IsActive())
            {
                entry.Action();
            }
            else
            {
                entries.Remove(entry);
            }
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"Daily refresh of {entry.Action.Method.DeclaringType?.Name}.{entry.Action.Method.Name}");
        }
    }

    private sealed class Entry(Func<bool> isActive, Action action, Priority priority)
    {
        public Func<bool> IsActive => isActive;

        public Action Action => action;

        public Priority Priority => priority;
    }
}

[Config("refresh_time", typeof(RefreshTimeConfig))]
public interface IRefreshTimeConfig
{
    /// <summary>Hours from midnight UTC to the start of the game's day.</summary>
    int HoursToRefresh { get; }
}

public sealed class RefreshTimeConfig : ConfigFile, IRefreshTimeConfig
{
    public int HoursToRefresh { get; set; }
}
