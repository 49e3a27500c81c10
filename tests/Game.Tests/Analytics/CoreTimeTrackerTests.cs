/*
 * Checks how playing time is counted for analytics: only while a stage runs, the game is not
 * paused and the application has the focus. Time is moved by hand, and the tracker is driven
 * through stage events, its own pause methods and the application's focus.
 */
using Brightloom.Engine.Frame;
using Brightloom.Framework.Analytics;
using Brightloom.Framework.Tests.Time;
using Brightloom.Vantra.Analytics.CoreTime;
using Brightloom.Vantra.Battle.Stage;

namespace Brightloom.Vantra.Tests.Analytics;

public class CoreTimeTrackerTests
{
    [Fact]
    public void Only_time_in_a_running_stage_that_the_player_looks_at_counts_and_only_once()
    {
        var time = new ManualTime("2026-12-24 18:00");
        using var lobby = new TestLobby(Platform.Headless() with { Time = time });
        AppLife app = lobby.Loop.App;
        IStageEventsInvoker stage = lobby.Resolve<IStageEventsInvoker>();
        CoreTimeTracker listener = lobby.Resolve<IReadOnlyList<IGamePauseListener>>().OfType<CoreTimeTracker>().Single();
        var reported = new List<object?>();
        lobby.Resolve<IAnalyticsEventsEmitter>().OnUserPropertyValueChanged += (key, value) => reported.Add($"{key} {value}");

        Pass(100);
        app.SetFocus(false);
        app.SetFocus(true);
        // No stage has started, so losing the focus reports nothing.
        Assert.Empty(reported);

        stage.InvokeStartStage();
        Pass(59.6);
        // Pause and lost focus overlap here; the 59.6 seconds before them must be counted only
        // once, and time resumes only when both are over.
        listener.OnPause();
        app.SetFocus(false);
        Pass(1000);
        app.SetFocus(true);
        Pass(1000);
        listener.OnResume();
        Pass(60.5);
        app.SetFocus(false);
        Pass(1000);
        app.SetFocus(true);
        Pass(4.9);
        stage.InvokeStageFinished();
        Pass(1000);

        // The total is 59.6, then 120.1, then 125 seconds, in whole minutes 0, 2 and 2. The parts
        // are added before they are cut to minutes: 59.6 and 60.5 cut one by one would give 1.
        Assert.Equal(["lt_core_playtime 0", "lt_core_playtime 2", "lt_core_playtime 2"], reported);

        void Pass(double seconds) => time.Pass(TimeSpan.FromSeconds(seconds));
    }
}
