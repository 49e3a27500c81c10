using Brightloom.Framework.Time;
using Keystave.Injection;
using Keystave.Modules;
using Keystave.Saves;

namespace Brightloom.Framework.FirstSession;

/// <summary>Knows when the player first started the game. Days are counted from that moment, not from midnight.</summary>
public interface IFirstSessionInfoProvider
{
    /// <summary>In UTC.</summary>
    DateTime GetFirstSessionTime();

    int GetDaysSinceInstall();

    /// <summary>With a few seconds to spare, so that the day has certainly begun.</summary>
    TimeSpan GetTimeTillNextDaySinceInstall();
}

/// <summary>
/// Counts the times that the player sat down to play: starts of the game, and returns to it after a while in the background.
/// </summary>
public interface ISessionNumberProvider
{
    /// <summary>Also raised once at launch.</summary>
    event Action<int>? SessionNumberChanged;

    /// <summary>True when the game goes to the background, false when it comes back; each at most once a minute.</summary>
    event Action<bool>? SessionPaused;

    int SessionsAmount { get; }
}

public interface IStartupTracker
{
    /// <summary>How often the game was started, this time included.</summary>
    int StartupsAmount { get; }
}

/// <summary>Remembers the first session and counts those after it.</summary>
[Saveable(typeof(IFirstSessionInfoProvider), typeof(ISessionNumberProvider), typeof(IStartupTracker))]
public sealed class FirstSessionTracker(ITimeProvider time, IApplicationFocusEventsEmitter focus, IFirstSessionChecker firstSession)
    : Saveable<FirstSessionSaveData>, IFirstSessionInfoProvider, ISessionNumberProvider, IStartupTracker
{
    private static readonly TimeSpan AwayForNewSession = TimeSpan.FromMinutes(5);
    private static readonly TimeSpan BetweenNotices = TimeSpan.FromMinutes(1);
    private static readonly TimeSpan ToSpare = TimeSpan.FromSeconds(10);

    private DateTime firstSessionTime;
    private DateTime goToBackgroundTime;
    private DateTime pausedTime;
    private DateTime continuedTime;

    public event Action<int>? SessionNumberChanged;

    public event Action<bool>? SessionPaused;

    public int StartupsAmount { get; private set; }

    public int SessionsAmount { get; private set; }

    private TimeSpan SinceInstall => time.CurrentTime - firstSessionTime;

    public DateTime GetFirstSessionTime() => firstSessionTime;

    public int GetDaysSinceInstall() => (int)SinceInstall.TotalDays;

    public TimeSpan GetTimeTillNextDaySinceInstall() => TimeSpan.FromDays(Math.Ceiling(SinceInstall.TotalDays)) + ToSpare - SinceInstall;

    public override Task Start()
    {
        if (firstSession.IsFirstSession)
        {
            // The clock may have been set right since the record was made.
            firstSessionTime = time.CurrentTime;
            ScheduleSave();
        }

        focus.ApplicationPaused += OnApplicationPaused;
        SessionNumberChanged.Raise(SessionsAmount);
        return Task.CompletedTask;
    }

    protected override FirstSessionSaveData PrepareInitialSave() => new() { FirstSessionTime = time.CurrentTime };

    protected override FirstSessionSaveData Serialize() => new()
    {
        FirstSessionTime = firstSessionTime,
        StartupAmount = StartupsAmount,
        SessionsAmount = SessionsAmount,
    };

    protected override void Deserialize(FirstSessionSaveData save, DateTime lastSaveTime)
    {
        firstSessionTime = save.FirstSessionTime;
        StartupsAmount = save.StartupAmount + 1;

        // Old records only counted starts.
        SessionsAmount = (save.SessionsAmount == 0 ? save.StartupAmount : save.SessionsAmount) + 1;
    }

    private void OnApplicationPaused(bool isPaused)
    {
        DateTime now = time.CurrentTime;
        if (isPaused)
        {
            goToBackgroundTime = now;
        }
        else if (now - goToBackgroundTime >= AwayForNewSession)
        {
            SessionsAmount++;
            SessionNumberChanged.Raise(SessionsAmount);
            ScheduleSave();
        }

        ref DateTime lastNotice = ref isPaused ? ref pausedTime : ref continuedTime;
        if (now - lastNotice >= BetweenNotices)
        {
            lastNotice = now;
            SessionPaused.Raise(isPaused);
        }
    }
}

public sealed class FirstSessionSaveData : SaveComponent
{
    public override string Name => "FirstSession";

    public DateTime FirstSessionTime { get; set; }

    public int StartupAmount { get; set; }

    public int SessionsAmount { get; set; }
}

[Install]
public sealed class FirstSessionTrackerInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services) =>
        services.Add<ILoadTimeTracker>().ImplementedBy<LoadTimeTracker>().AsSingleton();
}
