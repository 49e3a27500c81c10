/*
 * Plays whole games on a hand-moved clock and checks when a session number goes up and how days
 * since the first start are counted. Start subscribes to the session events, writes them into
 * `told` and loads the save; Leave pauses the app, passes time and resumes it. `folder` and `time`
 * outlive a single game within a test, so a second Start goes on from what the first one saved.
 */
using Brightloom.Engine.Resources;
using Brightloom.Framework.FirstSession;
using Brightloom.Framework.Tests.Time;

namespace Brightloom.Framework.Tests.FirstSession;

public class FirstSessionTrackerTests
{
    private readonly UserFolder folder = UserFolder.Temporary();
    private readonly ManualTime time = new("2026-12-24 18:00");
    private readonly List<string> told = [];

    [Fact]
    public void Starts_and_long_absences_begin_a_session()
    {
        TestGame game = Start();
        Leave(game, minutes: 4);
        Assert.Equal(["session 1", "paused", "continued"], told);

        time.Pass(TimeSpan.FromSeconds(30));
        told.Clear();
        // Six seconds away bring no "continued". Except drops "paused", so the check holds whether
        // or not that was told.
        Leave(game, minutes: 0.1);
        Assert.Equal([], told.Except(["paused"]));

        told.Clear();
        time.Pass(TimeSpan.FromMinutes(2));
        // Five minutes away begin a session where four did not, and its number is told before
        // "continued".
        Leave(game, minutes: 5);
        Assert.Equal(["paused", "session 2", "continued"], told);
        game.Play(0.5);
        game.Loop.App.Close();

        told.Clear();
        game = Start();
        Assert.Equal(["session 3"], told);
        // Three sessions but two startups: the long absence raised only the session number.
        Assert.Equal(2, game.Resolve<IStartupTracker>().StartupsAmount);
    }

    [Theory]
    [InlineData(0, 0, 0.0)]
    [InlineData(23, 0, 1.0)]
    [InlineData(24, 1, 0.0)]
    [InlineData(60, 2, 12.0)]
    public void Days_are_counted_from_the_first_start(int hours, int days, double hoursToNext)
    {
        var info = Start().Resolve<IFirstSessionInfoProvider>();
        time.Pass(TimeSpan.FromHours(hours));

        Assert.Equal(days, info.GetDaysSinceInstall());
        // After 60 hours, 2 days are over and 12 hours remain, and the answer is 43,210 seconds:
        // ten more than the bare distance. At an exact multiple such as 24 hours the distance is
        // 0, not a full day.
        Assert.Equal((hoursToNext * 3600) + 10, info.GetTimeTillNextDaySinceInstall().TotalSeconds, 0.001);
    }

    private TestGame Start()
    {
        var game = new TestGame(time, folder: folder);
        var sessions = game.Resolve<ISessionNumberProvider>();
        // Handlers come before LoadSave, because the session number is announced during the load.
        sessions.SessionNumberChanged += number => told.Add($"session {number}");
        sessions.SessionPaused += isPaused => told.Add(isPaused ? "paused" : "continued");
        return game.LoadSave();
    }

    private void Leave(TestGame game, double minutes)
    {
        game.Loop.App.SetPaused(true);
        time.Pass(TimeSpan.FromMinutes(minutes));
        game.Loop.App.SetPaused(false);
    }
}
