/*
 * Checks the life of windows from opening to closing: the order of their events, who gets taps and
 * the back key, which windows cover others, and what is left when a scene ends or a window can't
 * be built. Begin has to run first; it makes the game, resolves the window services and loads a
 * scene with a root for windows. Opening and closing take game time, so tests use Play(0.5) to let
 * them finish and leave it out to catch a window halfway.
 */
using System.Numerics;
using Brightloom.Engine.Input;
using Brightloom.Engine.Scenes;
using Brightloom.Framework.UI;

namespace Brightloom.Framework.Tests.UI;

public sealed class WindowTests
{
    /// <summary>
    /// The middle of the 1080 x 1920 screen, where SampleWindow has its button.
    /// </summary>
    private static readonly Vector2 Center = new(540, 960);
    /// <summary>
    /// Above that button, which spans 860 to 1060 in height, so a tap here lands on the window's
    /// background.
    /// </summary>
    private static readonly Vector2 Beside = new(540, 100);
    private TestGame game = null!;
    private IWindowBuilder windows = null!;
    private IOpenWindowsGetter open = null!;
    private IWindowCloser closer = null!;
    private readonly List<string> events = [];
    private Scene scene = null!;

    // Each window is named by its first letter; "+" opens one, "-" closes it, "." lets half a second pass.
    [Theory]
    [InlineData("+S .", "S opening, S before opened, S opened")]
    [InlineData("+S . -S .", "S opening, S before opened, S opened, S closing, S closed")]
    [InlineData("+S -S -S .", "S opening, S before opened, S closing, S closed")]
    [InlineData("+S . hide show .", "S opening, S before opened, S opened, S before opened, S opened")]
    [InlineData("+S hide show .", "S opening, S before opened, S before opened, S opened")]
    [InlineData("+S . +C . -C .", "S opening, S before opened, S opened, C opening, C before opened, C opened, S before opened, C closing, C closed, S opened")]
    [InlineData("+S . +C . -S . -C .", "S opening, S before opened, S opened, C opening, C before opened, C opened, S closing, S closed, C closing, C closed")]
    [InlineData("+S . unload", "S opening, S before opened, S opened, S closing, S closed")]
    [InlineData("+S . -S unload", "S opening, S before opened, S opened, S closing, S closed")]
    public void Windows_tell_of_their_life_in_one_order(string script, string expected)
    {
        Begin();
        IWindowEventsEmitter emitter = game.Resolve<IWindowEventsEmitter>();
        emitter.WindowOpening += window =>
        {
            events.Add($"{window.ToString()![0]} opening");
            // The emitter's WindowOpening comes before the window's own BeforeOpened, so
            // subscribing inside this handler is early enough to hear the first one. It is heard
            // again each time the window comes back, as after Hide and Show or when a covering
            // window closes.
            window.BeforeOpened += () => events.Add($"{window.ToString()![0]} before opened");
        };
        emitter.WindowOpened += window => events.Add($"{window.ToString()![0]} opened");
        emitter.WindowClosing += window => events.Add($"{window.ToString()![0]} closing");
        emitter.WindowClosed += window => events.Add($"{window.ToString()![0]} closed");
        Window first = null!;
        foreach (string step in script.Split(' '))
        {
            switch (step)
            {
                case "+S":
                    // Opening and before opened are told within this call; opened needs time. So
                    // "+S -S -S ." closes the window before it ever opened, and the second close
                    // adds nothing.
                    first = windows.Open<SampleWindow>();
                    break;
                case "+C":
                    windows.Open<CoveringWindow>();
                    break;
                case "-S":
                    first.Close();
                    break;
                case "-C":
                    // Closing a covering window brings back the one below first: S tells before
                    // opened, then C tells closing. If S was closed in the meantime, C just
                    // closes.
                    closer.CloseWindow<CoveringWindow>();
                    break;
                case "hide":
                    first.Hide();
                    break;
                case "show":
                    first.Show();
                    break;
                case "unload":
                    game.Loop.Scenes.Unload(scene);
                    // One step and no waiting: with the scene gone, closing and closed must both
                    // be told without the usual time for closing. A window already on its way out
                    // tells only closed.
                    game.Loop.Step();
                    break;
                default:
                    game.Play(0.5);
                    break;
            }
        }

        Assert.Equal(expected, string.Join(", ", events));
    }

    [Fact]
    public void However_fast_the_player_taps_each_way_out_is_taken_once_and_nothing_behind_is_hit()
    {
        Begin();
        SampleWindow below = windows.Open<SampleWindow>();
        game.Play(0.5);

        // The three ways out are the button, the background and the back key.
        foreach (Action<SampleWindow> leave in (Action<SampleWindow>[])[_ => Tap(Center), _ => Tap(Beside), _ => PressEscape()])
        {
            SampleWindow window = windows.Open<SampleWindow>();
            game.Play(0.5);

            // Taken twice in a row, as a hurried player would; the second must do nothing while
            // the window is closing.
            leave(window);
            leave(window);
            Assert.True(window.IsClosing);
            // These taps hit the closing window's area. It must still hold them back, or they
            // would reach the window below, which has its button in the same place.
            Tap(Center);
            Tap(Beside);
            game.Play(0.5);

            // Escape counts here too, because the BackButton logic turns it into a click on the
            // button.
            Assert.Equal(1, window.Clicks + window.TapsBeside);
            Assert.False(window.Exists);
        }

        Assert.Equal([below], open.CurrentWindows);
        Assert.Equal(0, below.Clicks + below.TapsBeside);
    }

    [Fact]
    public void The_second_tap_of_a_hurried_player_does_not_press_what_just_appears_below_the_finger()
    {
        Begin();
        SampleWindow window = windows.Open<SampleWindow>();

        // Neither this tap nor the one 0.1 seconds later may press the button, as the window has
        // only just appeared; after another half second it takes taps.
        Tap(Center);
        game.Play(0.1);
        Tap(Center);
        Assert.Equal(0, window.Clicks);
        game.Play(0.5);
        Tap(Center);

        Assert.Equal(1, window.Clicks);
    }

    [Fact]
    public void The_back_key_is_for_the_window_on_top_that_covers_the_others()
    {
        Begin();
        game.Loop.Scenes.Register("Application", application => application.Add(new UiRoot(game.Loop.Ui, UiRootType.Global)));
        game.Loop.Scenes.Load("Application");
        // Opened first, yet it lies above the later windows, because its root is the global one.
        Window ofApplication = windows.Open<LastingWindow>();
        Window below = windows.Open<SampleWindow>();
        Window above = windows.Open<SampleWindow>();
        windows.Open<NoticeWindow>();
        game.Play(0.5);

        PressEscape();
        // The order of opening does not decide: the global window takes the key first, then the
        // sample window opened last. NoticeWindow is newer than both but has no background, and is
        // passed over.
        Assert.True(ofApplication.IsClosing);
        Assert.False(above.IsClosing);
        game.Play(0.5);
        PressEscape();

        Assert.True(above.IsClosing);
        Assert.False(below.IsClosing);
        Assert.True(game.Resolve<ICurrentWindowsChecker>().IsOpened<NoticeWindow>());
    }

    [Fact]
    public void What_opens_beneath_a_covering_window_of_the_application_is_seen_after_it()
    {
        Begin();
        game.Loop.Scenes.Register("Application", application => application.Add(new UiRoot(game.Loop.Ui, UiRootType.Global)));
        game.Loop.Scenes.Load("Application");
        Window first = windows.Open<SampleWindow>();
        Window notice = windows.Open<LastingCoveringWindow>();
        Window second = windows.Open<SampleWindow>();
        Window third = windows.Open<CoveringWindow>();
        windows.Open<NoticeWindow>();
        game.Play(0.5);
        // Windows opened beneath the global covering one stay unseen, except NoticeWindow.
        Assert.Equal(["LastingCoveringWindow", "NoticeWindow"], Seen());

        notice.Close();
        game.Play(0.5);
        // The covering window hides only the one directly below it, which is second. So first is
        // seen again as soon as the global window is gone, while second waits for third to close.
        Assert.Equal(["SampleWindow", "CoveringWindow", "NoticeWindow"], Seen());
        Assert.False(second.IsShown);
        third.Close();
        game.Play(0.5);
        Assert.True(first.IsOpened && second.IsOpened);

        // Keeps the order of CurrentWindows, here the order of opening, so the expected lists can
        // be compared as they are.
        IEnumerable<string?> Seen() => open.CurrentWindows.Where(window => window.IsOpened).Select(window => window.ToString());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.05)]
    [InlineData(0.1)]
    [InlineData(0.5)]
    public void A_window_shown_again_on_its_way_out_is_seen_and_used(double secondsHidden)
    {
        Begin();
        SampleWindow window = windows.Open<SampleWindow>();
        game.Play(0.5);

        window.Hide();
        // Hide ends the opened state at once, before any time passes.
        Assert.False(window.IsOpened);
        // The values catch the window before, during and after its way out, so Show has to turn
        // round an unfinished hiding as well as start from a finished one.
        game.Play(secondsHidden);
        window.Show();
        game.Play(0.5);

        Assert.True(window.IsOpened);
        var body = (Engine.Ui.Element)window.Object;
        // A hiding cut short must not leave the body half faded or shrunk.
        Assert.Equal((1, Vector2.One), (body.Opacity, body.Scale));
        Tap(Center);
        game.Loop.Step();
        Assert.Equal(1, window.Clicks);
    }

    [Fact]
    public void Whoever_waits_for_a_window_goes_on_when_it_ends_with_its_scene()
    {
        Begin();
        Window window = windows.Open<StaticWindow>();
        // Taken while the window is still opening. Even the wait for opened, which never comes,
        // must end without an error, or its caller would hang when the scene goes. Being static
        // does not keep the window alive either.
        Task[] waits = [window.WaitForOpened(), window.WaitForClosing(), window.WaitForClosed()];

        game.Loop.Scenes.Unload(scene);
        game.Loop.Step();

        Assert.All(waits, wait => Assert.True(wait.IsCompletedSuccessfully));
        Assert.Empty(open.CurrentWindows);
    }

    [Fact]
    public void Closing_by_type_includes_derived_windows_and_leaves_static_ones()
    {
        Begin();
        windows.Open<StaticWindow>();
        windows.Open<NoticeWindow>();
        windows.Open<SampleWindow>();
        windows.Open<CoveringWindow>();
        windows.Open<NoticeWindow>();

        closer.CloseWindow<SampleWindow>();
        // CoveringWindow goes as well, since it derives from SampleWindow; StaticWindow derives
        // from it too but stays. No step is needed in between: a window leaves CurrentWindows as
        // soon as it begins to close.
        Assert.Equal(["StaticWindow", "NoticeWindow", "NoticeWindow"], open.CurrentWindows.Select(window => window.ToString()));
        closer.CloseAllExcept<NoticeWindow>();
        // Still three: the two notices are excepted and the third is static.
        Assert.Equal(3, open.CurrentWindows.Count);
        closer.CloseAllWindows();
        Assert.Equal(["StaticWindow"], open.CurrentWindows.Select(window => window.ToString()));
    }

    [Fact]
    public void A_window_that_can_not_be_built_leaves_nothing_in_the_way()
    {
        Begin();
        Assert.Equal("Hello", windows.Open(new TitledWindow.Options("Hello")).Title);
        closer.CloseAllWindows();
        // Lets the first window finish closing, so that it can't be what is found at the center
        // below.
        game.Play(0.5);

        // Build throws for an empty title, and the exception reaches the caller of Open.
        Assert.Throws<ArgumentException>(() => windows.Open(new TitledWindow.Options("")));
        Assert.Throws<InvalidOperationException>(windows.Open<TitledWindow>);

        game.Loop.Step();
        Assert.Empty(open.CurrentWindows);
        // Nothing may remain to catch taps, not even a background made before Build failed.
        Assert.Null(game.Loop.Ui.Find(Center));
    }

    private void Begin()
    {
        game = new TestGame();
        windows = game.Resolve<IWindowBuilder>();
        open = game.Resolve<IOpenWindowsGetter>();
        closer = game.Resolve<IWindowCloser>();
        game.Loop.Scenes.Register("Lobby", lobby => lobby.Add(new UiRoot(game.Loop.Ui)));
        scene = game.Loop.Scenes.Load("Lobby");
        game.Loop.Step();
    }

    private void Tap(Vector2 at)
    {
        // Down and up come within one step, the fastest tap there can be.
        game.Loop.Input.PointerDown(at);
        game.Loop.Input.PointerUp(at);
        game.Loop.Step();
    }

    private void PressEscape()
    {
        game.Loop.Input.KeyDown(Key.Escape);
        game.Loop.Input.KeyUp(Key.Escape);
        game.Loop.Step();
    }
}
