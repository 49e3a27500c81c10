/*
 * Checks the readable event log, alone and as part of a launched game. Each test works in a
 * temporary folder of its own, deleted afterwards, with a clock that is moved by hand. The log is
 * disposed before its file is read, so that everything written has reached the disk.
 */
using Brightloom.Engine.Resources;
using Brightloom.Framework.Analytics;
using Brightloom.Framework.Tests.Time;
using Keystave.Commands;

namespace Brightloom.Framework.Tests.Analytics;

public sealed class EventLogTests : IDisposable
{
    private readonly UserFolder folder = UserFolder.Temporary();
    /// <summary>
    /// The log shows this moment as 20:00:00, so the expected times are two hours ahead of the one
    /// given here.
    /// </summary>
    private readonly ManualTime time = new("2026-12-24 18:00");

    public void Dispose() => folder.Delete();

    [Fact]
    public void A_run_can_be_read_like_a_story()
    {
        using (var log = new EventLog(folder, time))
        {
            var tracker = new EventLogTracker(log);
            tracker.SetReady();
            tracker.SetUserProperty("lvl_main", 3);
            // The same value again leaves no line; only the change to 4 further down does,
            // together with the old value.
            tracker.SetUserProperty("lvl_main", 3);
            // The line break has to become a space, as an event takes one line, and the null is
            // written as a dash.
            tracker.TrackEvent("episode_start", new() { ["episode"] = 2, ["weapon"] = "Bat\nand more", ["network"] = null });
            time.Pass(TimeSpan.FromSeconds(90));
            tracker.SetUserProperty("lvl_main", 4);
            tracker.TrackEvent("player_death", []);
        }

        Assert.Equal(
            """
            --- Thursday, 24 December 2026 ---
            20:00:00    lvl_main is 3
            20:00:00  episode_start  episode: 2, weapon: Bat and more, network: -
            20:01:30    lvl_main is now 4, was 3
            20:01:30  player_death

            """,
            File.ReadAllText(folder.PathOf("events.log")),
            ignoreLineEndingDifferences: true);
    }

    [Fact]
    public void The_launch_puts_it_to_work()
    {
        var game = new TestGame(time, folder: folder);
        // No platform has been set up yet, so this event never reaches the log. The launch event
        // below comes after the setup but before the trackers are ready, and is kept.
        game.Resolve<IAnalytics>().TrackGameEvent("too early", []);
        game.Resolve<IExecutor>()
            .Execute<SetupAnalyticalPlatformsCommand>().AndThen<SetupAnalyticalEventRoutersCommand>()
            .AndThen(() => game.Resolve<IAnalytics>().TrackGameEvent("launch", []))
            .AndThen<SetupAnalyticsConfigsCommand>().AndThen<SetReadyAnalyticalPlatforms>();
        game.Resolve<EventLog>().Dispose();

        // The first line is skipped because it is the heading with the date.
        Assert.Equal(["20:00:00  launch"], File.ReadLines(folder.PathOf("events.log")).Skip(1));
    }

    [Fact]
    public void A_log_that_the_configuration_switches_off_writes_nothing()
    {
        var game = new TestGame(time, folder: folder);
        var analytics = game.Resolve<IAnalytics>();
        game.Resolve<IExecutor>().Execute<SetupAnalyticalPlatformsCommand>();

        analytics.SetUserProperty("lvl_main", 3);
        analytics.TrackGameEvent("launch", []);
        analytics.SetUpPlatforms([new() { Id = "debug", IsDisabled = true }]);
        analytics.SetReady();
        analytics.SetUserProperty("lvl_main", 4);

        // Not even an empty file may appear, although a property and an event came in before the
        // configuration did.
        Assert.False(File.Exists(folder.PathOf("events.log")));
    }

    [Fact]
    public void It_never_grows_beyond_two_files_of_its_largest_size()
    {
        using (var log = new EventLog(folder, time))
        {
            // Four million characters are meant to fill the log more than once, so that older
            // files have to be dropped.
            for (int i = 0; i < 4000; i++)
            {
                log.Write(new string('x', 1000));
            }
        }

        string[] files = Directory.GetFiles(folder.Path);
        Assert.Equal(2, files.Length);
        // The lower bound shows that the older file is kept when a new one starts; the extra
        // hundredth leaves room for a file that ends slightly above the limit.
        Assert.InRange(files.Sum(file => new FileInfo(file).Length), EventLog.LargestSize, 2.01 * EventLog.LargestSize);
    }

    [Fact]
    public void A_file_that_can_not_be_written_disturbs_nobody()
    {
        // A folder under the log's name makes it impossible to open the file. There is nothing to
        // assert: the test passes if neither write nor the disposal throws.
        Directory.CreateDirectory(folder.PathOf("events.log"));
        using var log = new EventLog(folder, time);

        log.Write("one");
        log.Write("two");
    }
}
