using Brightloom.Engine.Frame;
using Brightloom.Engine.Resources;
using Brightloom.Framework.Configuration;
using Brightloom.Framework.Tests.Analytics;

namespace Brightloom.Framework.Tests.Configuration;

public sealed class CloudConfigFetcherTests : IRemoteConfigService
{
    private readonly GameLoop loop = new(Platform.Headless());
    private readonly TaskCompletionSource answer = new();
    private readonly RecordedAnalytics analytics = new();
    private bool failsToActivate;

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
        Assert.False(applied.IsCompleted);
        failsToActivate = service == "answers nonsense";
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
    public async Task A_folder_can_stand_in_for_the_service()
    {
        UserFolder folder = UserFolder.Temporary();
        File.WriteAllText(folder.PathOf("energy.json"), "{}");
        var fetcher = new CloudConfigFetcher(new RemoteConfigFolder(folder.Path), analytics, loop);
        fetcher.StartFetching(TimeSpan.FromSeconds(1));
        await fetcher.StopFetchingAndApply();

        Assert.Equal("{}", fetcher.GetValue(Assert.Single(fetcher.GetKeys())));
    }

    Task IRemoteConfigService.Fetch() => answer.Task;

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
