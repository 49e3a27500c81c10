using Brightloom.Engine.Tasks;
using Brightloom.Framework.Connectivity;
using Brightloom.Framework.Connectivity.Internet;
using Brightloom.Framework.RefreshTime;
using Brightloom.Framework.Tests.Time;
using Brightloom.Framework.Time;
using Keystave.Commands;
using Keystave.Modules;

namespace Brightloom.Framework.Tests.Connectivity;

public sealed class ConnectivityTests
{
    private readonly ManualTime device = new("2026-05-10 12:00");
    private readonly List<string> told = [];

    [Fact]
    public void Without_a_time_server_the_device_is_trusted_and_everybody_hears_of_it()
    {
        TestGame game = Launch("{}");

        Assert.Equal(["changed to True", "waited", "launched"], told);
        game.Resolve<IRefreshTimeScheduler>().ExecuteOnRefresh(() => told.Add("refreshed"), Priority.Simple);
        device.Pass(TimeSpan.FromHours(15));
        game.Play(0.1);
        Assert.Equal("refreshed", told[^1]);
    }

    [Fact]
    public void A_silent_server_holds_the_launch_for_two_seconds_and_its_first_answer_connects()
    {
        bool answers = false;
        using var server = new TimeServer(_ => answers ? TimeServer.Tell(new DateTime(2026, 8, 1, 0, 0, 0, DateTimeKind.Utc)) : [1]);
        TestGame game = Launch($$"""{ "time": { "Server": "{{server.Address}}" } }""");

        game.Play(1.9);
        Assert.Empty(told);
        game.Play(0.2);
        Assert.Equal(["launched"], told);

        answers = true;
        game.Complete(game.Resolve<IConnectivityAwaiter>().WaitTillConnected());
        Assert.Equal(["launched", "changed to True", "waited"], told);

        // From now on the device's clock has no say.
        device.Turn(TimeSpan.FromSeconds(-9));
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

        platform.UpdateStatus(InternetStatus.Pending);
        Task waitWhileChecking = awaiter.WaitTillConnected();
        Assert.False(waitWhileChecking.IsCompleted);
        platform.UpdateStatus(InternetStatus.Available);
        Assert.True(waitWhileChecking.IsCompleted);
        Assert.Empty(told);

        platform.UpdateStatus(InternetStatus.Unavailable);
        game.Resolve<IConnectivityDebug>().ForceDisableConnectivity();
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
        game.Play(1.1);
        isPlugged = false;
        game.Play(1.1);
        Assert.Equal(["launched", "changed to True", "waited", "changed to False"], told);
    }

    private TestGame Launch(string settings, Func<bool>? hasNetwork = null)
    {
        var game = new TestGame(device, settings, hasNetwork: hasNetwork);
        game.Resolve<IConnectivityChecker>().ConnectivityChanged += connected => told.Add($"changed to {connected}");
        Wait().Forget();
        game.Resolve<IExecutor>().Execute<ValidateTimeCommand>().AndThen<SetRefreshTimeCommand>().AndThen(() => told.Add("launched"));
        return game;

        async Task Wait()
        {
            await game.Resolve<IConnectivityAwaiter>().WaitTillConnected();
            told.Add("waited");
        }
    }
}
