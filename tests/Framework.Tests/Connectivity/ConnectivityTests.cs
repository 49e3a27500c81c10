/*
 * Checks how the game finds out whether it is connected, and who reacts to it. Launch starts a
 * game with a listener and a waiter attached, runs the time commands and notes each step in told,
 * whose order the tests compare. Most tests then register a PredefinedInternetChecker and change
 * its status by hand. The class is also the window shown when the internet is missing, with IsOpen
 * as its state.
 */
using Brightloom.Engine.Tasks;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Framework.Connectivity;
using Brightloom.Framework.Connectivity.Internet;
using Brightloom.Framework.RefreshTime;
using Brightloom.Framework.Tests.Time;
using Brightloom.Framework.Time;
using Keystave.Commands;
using Keystave.Modules;

namespace Brightloom.Framework.Tests.Connectivity;

public sealed class ConnectivityTests : INoInternetWindow
{
    private readonly ManualTime device = new("2026-05-10 12:00");
    private readonly List<string> told = [];

    public bool IsOpen { get; private set; }

    [Fact]
    public void Without_a_time_server_the_device_is_trusted_and_everybody_hears_of_it()
    {
        TestGame game = Launch("{}");

        Assert.Equal(["changed to True", "waited", "launched"], told);
        game.Resolve<IRefreshTimeScheduler>().ExecuteOnRefresh(() => told.Add("refreshed"), Priority.Simple);
        // From noon, fifteen hours lead past the next refresh, and the short play lets the
        // scheduler notice.
        device.Pass(TimeSpan.FromHours(15));
        game.Play(0.1);
        Assert.Equal("refreshed", told[^1]);
    }

    [Fact]
    public void A_silent_server_holds_the_launch_for_two_seconds_and_its_first_answer_connects()
    {
        bool answers = false;
        // Until it may answer, the server sends a single byte, which is no usable time.
        using var server = new TimeServer(_ => answers ? TimeServer.Tell(new DateTime(2026, 8, 1, 0, 0, 0, DateTimeKind.Utc)) : [1]);
        TestGame game = Launch($$"""{ "time": { "Server": "{{server.Address}}" } }""");

        // 1.9 and then 2.1 seconds enclose the limit of two seconds. The launch goes on without a
        // connection, so neither the change nor the waiter is heard of yet.
        game.Play(1.9);
        Assert.Empty(told);
        game.Play(0.2);
        Assert.Equal(["launched"], told);

        answers = true;
        game.Complete(game.Resolve<IConnectivityAwaiter>().WaitTillConnected());
        Assert.Equal(["launched", "changed to True", "waited"], told);

        // From now on the device's clock has no say.
        device.Turn(TimeSpan.FromSeconds(-9));
        // The server said August while the device is in May, so the month tells whose clock is
        // used.
        Assert.Equal(8, game.Resolve<ITimeProvider>().CurrentTime.Month);
    }

    [Fact]
    public void Only_a_settled_change_of_the_internet_is_a_change()
    {
        TestGame game = Launch("{}");
        var platform = new PredefinedInternetChecker(InternetStatus.Available);
        game.Resolve<InternetChecker>().RegisterCheckerImplementation(platform);
        IConnectivityAwaiter awaiter = game.Resolve<IConnectivityAwaiter>();
        told.Clear();

        // Pending is no result yet: a waiter that comes now has to wait, but going back to
        // Available completes it without announcing a change.
        platform.UpdateStatus(InternetStatus.Pending);
        Task waitWhileChecking = awaiter.WaitTillConnected();
        Assert.False(waitWhileChecking.IsCompleted);
        platform.UpdateStatus(InternetStatus.Available);
        Assert.True(waitWhileChecking.IsCompleted);
        Assert.Empty(told);

        platform.UpdateStatus(InternetStatus.Unavailable);
        game.Resolve<IConnectivityDebug>().ForceDisableConnectivity();
        // While connectivity is forced off, the platform's recovery stays unheard; it is announced
        // when the checks are restored.
        platform.UpdateStatus(InternetStatus.Available);
        Assert.Equal(["changed to False"], told);
        game.Resolve<IConnectivityDebug>().RestoreConnectivityChecks();
        Assert.Equal(["changed to False", "changed to True"], told);
    }

    [Fact]
    public void A_pulled_plug_is_noticed_and_so_is_the_way_back()
    {
        bool isPlugged = false;
        TestGame game = Launch("{}", () => isPlugged);
        Assert.Equal(["launched"], told);

        isPlugged = true;
        // A little more than a second is enough for the change to be noticed, in both directions.
        game.Play(1.1);
        isPlugged = false;
        game.Play(1.1);
        Assert.Equal(["launched", "changed to True", "waited", "changed to False"], told);
    }

    [Fact]
    public void An_unsettled_check_is_waited_for_five_seconds()
    {
        TestGame game = Launch("{}");
        InternetChecker checker = game.Resolve<InternetChecker>();
        // Pending is never resolved here, so the wait can end by its time limit alone, between 4.9
        // and 5.1 seconds.
        checker.RegisterCheckerImplementation(new PredefinedInternetChecker(InternetStatus.Pending));

        Task<InternetStatus> wait = checker.WaitForVerifiedStatus();
        game.Play(4.9);
        Assert.False(wait.IsCompleted);
        game.Play(0.2);
        Assert.True(wait.IsCompleted);
    }

    [Fact]
    public void Who_needs_the_internet_holds_the_player_until_it_is_there()
    {
        TestGame game = Launch("{}");
        // Bound before the blocker is resolved, so that the blocker opens this window.
        game.Bind<INoInternetWindow>(this);
        var platform = new PredefinedInternetChecker(InternetStatus.Unavailable);
        game.Resolve<InternetChecker>().RegisterCheckerImplementation(platform);
        IPlayingWithoutInternetBlocker blocker = game.Resolve<IPlayingWithoutInternetBlocker>();

        Task connection = blocker.EnsureConnection();
        game.Play(1);
        Assert.Equal((true, false), (IsOpen, connection.IsCompleted));
        platform.UpdateStatus(InternetStatus.Available);
        game.Play(1);
        Assert.Equal((false, true), (IsOpen, connection.IsCompleted));

        blocker.StartWatchingForInternet();
        platform.UpdateStatus(InternetStatus.Unavailable);
        Assert.True(IsOpen);
        // Acts as a player who got rid of the window: while the internet is missing, it has to
        // come back within a moment.
        IsOpen = false;
        game.Play(0.1);
        Assert.True(IsOpen);
        platform.UpdateStatus(InternetStatus.Available);
        game.Play(0.1);
        Assert.False(IsOpen);
    }

    [Fact]
    public void A_button_that_needs_the_internet_says_when_it_is_missing()
    {
        TestGame game = Launch("{}");
        game.Bind<INoInternetWindow>(this);
        var platform = new PredefinedInternetChecker(InternetStatus.Unavailable);
        game.Resolve<InternetChecker>().RegisterCheckerImplementation(platform);
        var button = new Button { Logic = [new InternetRequiredButton(() => told.Add("bought"))] };
        game.Loop.Scenes.Register("Shop", scene => scene.Attach(button));
        game.Loop.Scenes.Load("Shop");
        game.Loop.Step();
        // Drops what the launch has noted, so that the list holds just the results of the two
        // clicks.
        told.Clear();

        // Without the internet the click opens the window and the button's action must not run.
        button.Click();
        platform.UpdateStatus(InternetStatus.Available);
        button.Click();
        Assert.Equal(["no internet", "bought"], told);
    }

    void INoInternetWindow.Open(bool canBeClosed)
    {
        // Counts as open only when the player can not close it, so the blocker's test also proves
        // that it asks for such a window.
        IsOpen = !canBeClosed;
        told.Add("no internet");
    }

    void INoInternetWindow.Close() => IsOpen = false;

    private TestGame Launch(string settings, Func<bool>? hasNetwork = null)
    {
        var game = new TestGame(device, settings, hasNetwork: hasNetwork);
        // The listener and the waiter come before the commands, or the first change would be
        // missed.
        game.Resolve<IConnectivityChecker>().ConnectivityChanged += connected => told.Add($"changed to {connected}");
        Wait().Forget();
        // Returns without playing the game, so a test with a silent server gets it back while the
        // launch is still waiting.
        game.Resolve<IExecutor>().Execute<ValidateTimeCommand>().AndThen<SetRefreshTimeCommand>().AndThen(() => told.Add("launched"));
        return game;

        async Task Wait()
        {
            await game.Resolve<IConnectivityAwaiter>().WaitTillConnected();
            told.Add("waited");
        }
    }
}
