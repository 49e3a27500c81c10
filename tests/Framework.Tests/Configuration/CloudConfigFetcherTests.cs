/*
 * Checks that fetching the remote configuration never holds the launch beyond its time limit, and
 * that a folder can serve as the source. In the theory the class itself is the remote service: the
 * test completes the answer in one of several ways while stepping the game loop by hand. The
 * outcome is read from the first event reported to analytics. The second test runs the real launch
 * commands instead.
 */
using Brightloom.Engine.Frame;
using Brightloom.Engine.Resources;
using Brightloom.Framework.Configuration;
using Brightloom.Framework.RefreshTime;
using Brightloom.Framework.Tests.Analytics;
using Keystave.Commands;
using Keystave.Configuration;

namespace Brightloom.Framework.Tests.Configuration;

public sealed class CloudConfigFetcherTests : IRemoteConfigService
{
    private readonly GameLoop loop = new(Platform.Headless());
    private readonly TaskCompletionSource answer = new();
    private readonly RecordedAnalytics analytics = new();
    private bool failsToActivate;

    /// <summary>
    /// The report joins status, code, milliseconds and additional information. Thirty steps make
    /// 500 ms, so an answer after the first thirty reads 500 and silence reads 1000, the limit; a
    /// cancelled or failed fetch reports 0. Keys are available after success only.
    /// </summary>
    [Theory]
    [InlineData("answers", "complete ok 500 none", 1)]
    [InlineData("stays silent", "error timeout reached 1000 none", 0)]
    [InlineData("cancels", "error fetching canceled 0 none", 0)]
    [InlineData("fails", "error fetching completed with error 0 no line", 0)]
    [InlineData("answers nonsense", "error applying error 500 none", 0)]
    public async Task Whatever_the_service_does_the_launch_goes_on_within_the_time_limit(string service, string report, int keys)
    {
        var fetcher = new CloudConfigFetcher(this, analytics, loop);
        fetcher.StartFetching(TimeSpan.FromSeconds(1));
        Task applied = fetcher.StopFetchingAndApply();
        Step(30);
        // Half of the time has passed without an answer, so applying must still be waiting.
        Assert.False(applied.IsCompleted);
        failsToActivate = service == "answers nonsense";
        // "stays silent" has no case: the answer is never completed, and the next thirty steps run
        // into the limit.
        switch (service)
        {
            case "answers" or "answers nonsense":
                answer.SetResult();
                break;
            case "cancels":
                answer.SetCanceled();
                break;
            case "fails":
                answer.SetException(new IOException("no line"));
                break;
        }

        Step(30);
        await applied;

        Assert.Equal(report, string.Join(' ', new[] { "download_status", "status_code", "time_in_millis", "additional_info" }.Select(key => analytics.Events[0].Params[key])));
        Assert.Equal(keys, fetcher.GetKeys().Count);
    }

    [Fact]
    public void A_folder_that_the_game_names_overrides_its_own_files()
    {
        UserFolder folder = UserFolder.Temporary();
        // The file name without its extension is the key of the configuration it overrides.
        File.WriteAllText(folder.PathOf("refresh_time.json"), """{ "HoursToRefresh": 11 }""");
        // The huge timeout keeps the limit from ending the fetch while files are read on a slow
        // machine.
        var game = new TestGame(settings: """{ "configuration": { "TimeoutSeconds": 1000000 } }""");
        ((CloudConfig)game.Resolve<ICloudConfig>()).AndroidDebug = new CloudAppConfig(new Uri(folder.Path));
        var applied = new TaskCompletionSource();
        game.Resolve<IExecutor>()
            .Execute<RegisterCloudAppInstanceCommand>()
            .AndThen<StartFetchingConfigsCommand>().AndThen<ApplyFetchedConfigsCommand>().AndThen(applied.SetResult);
        game.Complete(applied.Task);

        Assert.Equal(11, game.Resolve<IRefreshTimeConfig>().HoursToRefresh);
    }

    Task IRemoteConfigService.Fetch() => answer.Task;

    /// <summary>
    /// Throws during the call itself and not through the returned task, so the fetcher has to guard
    /// the call as well.
    /// </summary>
    Task IRemoteConfigService.Activate() => failsToActivate ? throw new FormatException() : Task.CompletedTask;

    IReadOnlyCollection<string> IRemoteConfigService.GetKeys() => ["energy"];

    string IRemoteConfigService.GetValue(string key) => "{}";

    private void Step(int count)
    {
        for (int i = 0; i < count; i++)
        {
            loop.Step();
        }
    }
}
