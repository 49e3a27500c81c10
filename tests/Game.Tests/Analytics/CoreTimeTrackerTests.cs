using Brightloom.Engine.Frame;
using Brightloom.Framework.Analytics;
using Brightloom.Framework.Tests.Time;
using Brightloom.Vantra.App;
using Brightloom.Vantra.Stage;
using Keystave.Scenes;

namespace Brightloom.Vantra.Tests.Analytics;

public class CoreTimeTrackerTests
{
    [Fact]
    public void Only_time_in_a_running_stage_that_the_player_looks_at_counts_and_only_once()
    {
        var time = new ManualTime("2026-12-24 18:00");
        var loop = new GameLoop(Platform.Headless() with { Time = time });
        using var services = new SceneContexts(loop.Scenes);
        GameStart.Begin(loop);
        var stage = (IStageEventsInvoker)services.Newest!.Resolve(typeof(IStageEventsInvoker));
        var listener = (IGamePauseListener)services.Newest.Resolve(typeof(IGamePauseListener));
        var analytics = (IAnalyticsEventsEmitter)services.Newest.Resolve(typeof(IAnalyticsEventsEmitter));
        var reported = new List<object?>();
        analytics.OnUserPropertyValueChanged += (key, value) => reported.Add($"{key} {value}");

        Pass(100);
        loop.App.SetFocus(false);
        loop.App.SetFocus(true);
        Assert.Empty(reported);

        stage.InvokeStartStage();
        Pass(59.6);
        listener.OnPause();
        loop.App.SetFocus(false);
        Pass(1000);
        loop.App.SetFocus(true);
        Pass(1000);
        listener.OnResume();
        Pass(60.5);
        loop.App.SetFocus(false);
        Pass(1000);
        loop.App.SetFocus(true);
        Pass(4.9);
        stage.InvokeStageFinished();
        Pass(1000);

        Assert.Equal(["lt_core_playtime 0", "lt_core_playtime 2", "lt_core_playtime 2"], reported);

        void Pass(double seconds) => time.Pass(TimeSpan.FromSeconds(seconds));
    }
}
