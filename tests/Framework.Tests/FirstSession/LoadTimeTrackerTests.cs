/*
 * Checks which seconds a load time tracker counts when a window and a trip to the background
 * interrupt the loading. The local Pass moves the clock between the steps, and the two stretches
 * overlap on purpose.
 */
using Brightloom.Engine.Ui;
using Brightloom.Framework.FirstSession;
using Brightloom.Framework.Tests.Time;
using Brightloom.Framework.UI;

namespace Brightloom.Framework.Tests.FirstSession;

public class LoadTimeTrackerTests
{
    [Fact]
    public void Time_behind_windows_and_in_the_background_does_not_count()
    {
        var time = new ManualTime("2026-12-24 18:00");
        var game = new TestGame(time);
        game.Loop.Scenes.Register("Loader", scene => scene.Add(new UiRoot(game.Loop.Ui)));
        game.Loop.Scenes.Load("Loader");
        var tracker = game.Resolve<ILoadTimeTracker>();
        tracker.StartTracking();
        tracker.StartContentLoadTracking();
        Pass(2);
        Notice notice = game.Resolve<IWindowBuilder>().Open<Notice>();
        Pass(3);
        game.Loop.App.SetPaused(true);
        Pass(1);
        // Closed while the app is still paused, so one second lies behind both and must not be
        // taken off twice.
        notice.Close();
        Pass(4);
        game.Loop.App.SetPaused(false);
        Pass(5);
        tracker.StopContentLoadTracking();
        Pass(1);

        // Counted are 2 + 5 + 1 = 8 seconds of 16 in all; content gets 2 + 5 = 7, as its tracking
        // stopped one second earlier.
        Assert.Equal(new LoadingLog(8, 16, 7, true), tracker.StopTracking());

        void Pass(double seconds) => time.Pass(TimeSpan.FromSeconds(seconds));
    }

    private sealed class Notice : Window
    {
        protected override Element Build() => new();
    }
}
