/*
 * Checks the daily refresh, the trusted clock and the scheduler together on a device whose time
 * moves only by hand. A test calls Start first, because the other helpers use the fields it fills,
 * then registers actions and moves time with Play or Turn. Both tick the scheduler, and what is
 * due runs inside that tick. Note writes it into the journal with the trusted time in UTC, and the
 * tests compare the journal in order.
 */
using Brightloom.Engine.Frame;
using Brightloom.Framework.LauncherOptions;
using Brightloom.Framework.RefreshTime;
using Brightloom.Framework.Time;
using Keystave.Modules;
using DailyRefresh = Brightloom.Framework.RefreshTime.RefreshTime;

namespace Brightloom.Framework.Tests.Time;

public sealed class GameDayTests
{
    private readonly List<string> journal = [];
    private ManualTime device = null!;
    private TrustedClock clock = null!;
    private Scheduler scheduler = null!;
    private DailyRefresh refresh = null!;

    /// <summary>The day changes at 3:00; an action is planned for an hour after the start.</summary>
    public static TheoryData<string, string, Action<GameDayTests>, string[]> Stories => new()
    {
        { "the hour of the refresh", "2026-05-10 02:58", game => game.Play(5), ["05-10 03:00 day 2026130"] },
        { "midnight", "2026-05-10 23:30", game => game.Play(90), ["05-11 00:30 planned"] },
        { "the turn of a year", "2026-12-31 23:30", game => game.Play(240), ["01-01 00:30 planned", "01-01 03:00 day 2027001"] },
        { "the last day of a leap year", "2028-12-31 02:30", game => game.Play(31), ["12-31 03:00 day 2028366"] },
        { "a start at the very moment", "2026-05-10 03:00", game => game.Play(24 * 60), ["05-10 04:00 planned", "05-11 03:00 day 2026131"] },
        {
            "three days of sleep", "2026-05-10 12:00",
            game => game.Play(5).Turn(3 * 24 * 60).Play(24 * 60),
            ["05-13 12:05 planned", "05-13 12:05 day 2026133", "05-14 03:00 day 2026134"]
        },
        {
            "a clock set back over the refresh", "2026-05-10 02:30",
            game => game.Play(40).Turn(-60).Play(60),
            ["05-10 03:00 day 2026130", "05-10 03:30 planned"]
        },
        {
            "a clock set back by years", "2026-05-10 02:30",
            game => game.Turn(-3 * 365 * 24 * 60).Play(70),
            ["05-10 03:00 day 2026130", "05-10 03:30 planned"]
        },
    };

    /// <summary>
    /// After three days of sleep a single tick runs the overdue plan and one refresh, for day
    /// 2026133; the days between get none. A day number is the year times 1000 plus the day of the
    /// year: 10 May 2026 is 31 + 28 + 31 + 30 + 10 = 130, hence 2026130.
    /// </summary>
    [Theory]
    [MemberData(nameof(Stories))]
    public void Days_begin_once_and_plans_come_true(string what, string start, Action<GameDayTests> story, string[] expected)
    {
        Start(start);
        refresh.Initialize();
        ((IRefreshTimeScheduler)refresh).ExecuteOnRefresh(() => Note($"day {refresh.CurrentDay}"), Priority.Simple);
        scheduler.ScheduleIn(TimeSpan.FromHours(1), () => Note("planned"));

        story(this);

        Assert.True(expected.SequenceEqual(journal), $"{what}: {string.Join(", ", journal)}");
    }

    [Fact]
    public void A_day_that_began_before_anybody_was_sure_of_it_is_made_up_for()
    {
        Start("2026-05-10 12:00");
        ((IRefreshTimeScheduler)refresh).ExecuteOnRefresh(() => Note($"day {refresh.CurrentDay}"), Priority.Simple);
        Play(24 * 60);
        Assert.Empty(journal);

        // It is 12:00 on 11 May, nine hours after the missed refresh. The next tick, at 12:01,
        // makes up for it.
        refresh.Initialize();
        Play(24 * 60);
        Assert.Equal(["05-11 12:01 day 2026131", "05-12 03:00 day 2026132"], journal);
    }

    /// <summary>
    /// Until 03:00 the old day still counts: 01:00 on 10 May belongs to day 2026129, with 120
    /// minutes left. At 03:00 sharp the new day has all its 1440 minutes.
    /// </summary>
    [Theory]
    [InlineData("2026-05-10 01:00", 2026129, 120, "05-09 03:00")]
    [InlineData("2026-05-10 03:00", 2026130, 1440, "05-10 03:00")]
    [InlineData("2026-05-10 03:01", 2026130, 1439, "05-10 03:00")]
    [InlineData("2027-01-01 02:59", 2026365, 1, "12-31 03:00")]
    public void The_day_is_known_before_the_refresh_is_started(string now, int day, int minutesLeft, string began)
    {
        Start(now);

        Assert.Equal(day, refresh.CurrentDay);
        Assert.Equal(minutesLeft, refresh.TimeTillRefresh.TotalMinutes);
        Assert.Equal(began, $"{refresh.LastRefreshTime:MM-dd HH:mm}");
    }

    [Fact]
    public void Every_action_has_one_turn_a_day_whatever_the_others_do()
    {
        Start("2026-05-10 02:59");
        refresh.Initialize();
        bool isWanted = true;
        Add("low", Priority.Low);
        Add("throws", Priority.High, () => throw new InvalidOperationException("on purpose"));
        Add("adds", Priority.Simple, () =>
        {
            // An action added during a refresh has its turn in the same one only if its priority
            // comes after the one now running. So the lower one runs at once, while the equal and
            // the higher one wait for the next day.
            Add("added lower", Priority.Lowest);
            Add("added equal", Priority.Simple);
            Add("added higher", Priority.Highest);
        });
        refresh.ExecuteOnRefresh(() => isWanted, () => journal.Add("wanted"), Priority.Low);

        Play(1);
        Assert.Equal(["throws", "adds", "low", "wanted", "added lower"], journal);

        journal.Clear();
        isWanted = false;
        Play(24 * 60);
        // The action "adds" has run twice by now, hence two lower ones. "wanted" is missing
        // because its condition is asked at the refresh, not when it is registered.
        Assert.Equal(["added higher", "throws", "adds", "added equal", "low", "added lower", "added lower"], journal);

        void Add(string name, Priority priority, Action? then = null) => ((IRefreshTimeScheduler)refresh).ExecuteOnRefresh(
            () =>
            {
                journal.Add(name);
                then?.Invoke();
            },
            priority);
    }

    private void Start(string time)
    {
        device = new ManualTime(time);
        var loop = new GameLoop(Platform.Headless());
        clock = new TrustedClock(device, new FixedServer(), [], loop.Waits, loop.Preferences, new TimeSettings(), new LauncherOptionsHolder(loop.Scenes));
        clock.TrustLocalTime();
        scheduler = new Scheduler(clock);
        refresh = new DailyRefresh(new RefreshTimeConfig { HoursToRefresh = 3 }, clock, scheduler);
    }

    /// <summary>
    /// Goes minute by minute, since one long jump would stamp whatever came due with the time of
    /// its end.
    /// </summary>
    private GameDayTests Play(int minutes)
    {
        for (int i = 0; i < minutes; i++)
        {
            device.Pass(TimeSpan.FromMinutes(1));
            scheduler.Tick();
        }

        return this;
    }

    /// <summary>
    /// Moves the time the device shows, but not its running counter. Turned back from 03:10 to
    /// 02:10, the trusted clock stays at 03:10, so the refresh is not repeated and the plan of
    /// 03:30 needs twenty more minutes.
    /// </summary>
    private GameDayTests Turn(int minutes)
    {
        device.Turn(TimeSpan.FromMinutes(minutes));
        scheduler.Tick();
        return this;
    }

    private void Note(string what) => journal.Add($"{clock.CurrentTime:MM-dd HH:mm} {what}");
}
