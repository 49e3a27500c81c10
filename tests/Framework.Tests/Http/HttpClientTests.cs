/*
 * Runs the HTTP client against a WebServer on this machine, and checks host lookup and the request
 * queue without one. Client makes an IHttpClient through the game's own factory, and Complete
 * drives the game until a task is done and unwraps its result. The nested requests set method, end
 * point, timeout, payload and headers; together with the server's answer function, where null
 * means silence, they bring about each outcome.
 */
using System.Net;
using Brightloom.Framework.Connectivity.Internet;
using Brightloom.Framework.Http;
using Keystave.Modules;

namespace Brightloom.Framework.Tests.Http;

public sealed class HttpClientTests
{
    /// <summary>
    /// Made on first use and then kept, so the tests of hosts and of the queue never build a game.
    /// </summary>
    private TestGame Game => field ??= new();

    private enum Mood
    {
        Grim,
        Sunny,
    }

    [Fact]
    public void A_request_goes_out_as_json_and_its_answer_comes_back_as_an_object()
    {
        string seen = "";
        using var server = new WebServer((request, body) =>
        {
            // Written before the server answers, so it is complete once the response has arrived.
            seen = $"{request.HttpMethod} {request.RawUrl} {request.ContentType} {request.Headers["Who"]} {body}";
            return (200, """{ "Mood": "Sunny", "Other": 1 }""");
        });

        HttpResponse<Weather> response = Complete(Client(server.Address + "api/").ExecuteRequest(new AskWeather()));

        // The enum leaves as its number, Grim being 0, but is read back from the name "Sunny". The
        // unknown "Other" in the answer is ignored.
        Assert.Equal("""POST /api/weather?day=1 text/json hero {"Mood":0}""", seen);
        Assert.True(response.IsOk);
        Assert.Equal(Mood.Sunny, response.Content!.Mood);
    }

    [Theory]
    [InlineData(204, HttpRequestResult.ExecutedSuccessfully)]
    [InlineData(409, HttpRequestResult.ProtocolError)]
    [InlineData(500, HttpRequestResult.ProtocolError)]
    [InlineData(0, HttpRequestResult.ConnectionError)]
    public void Whatever_goes_wrong_is_an_answer_too(int status, HttpRequestResult result)
    {
        using var server = new WebServer((_, _) => status == 0 ? null : (status, ""));

        // A silent server is only noticed by the timeout, so that case waits one second instead of
        // 60.
        HttpResponse<Weather> response = Complete(Client(server.Address).ExecuteRequest(new AskWeather(status == 0 ? 1 : 60)));

        // A 204 counts as executed, yet with its empty body Content is null and IsOk false.
        Assert.Equal((result, (HttpStatusCode)status, false, null), (response.Result, response.ResponseCode, response.IsOk, response.Content));
    }

    [Fact]
    public void Nothing_is_sent_offline_and_leaving_the_game_gives_up_what_is_under_way()
    {
        int requests = 0;
        using var server = new WebServer((_, _) =>
        {
            // The server answers outside the test's own flow, hence the atomic increment.
            Interlocked.Increment(ref requests);
            return null;
        });
        IHttpClient client = Client(server.Address);
        var internet = new PredefinedInternetChecker(InternetStatus.Unavailable);
        Game.Resolve<InternetChecker>().RegisterCheckerImplementation(internet);
        Assert.Equal(HttpRequestResult.RequestForbidden, Complete(client.ExecuteRequest(new AskWeather())).Result);
        Assert.Equal(0, requests);

        internet.UpdateStatus(InternetStatus.Available);
        // With a timeout of 60 seconds it is the pause that ends this request, not the clock.
        Task<HttpResponse> underWay = client.ExecuteRequest(new AskPatiently());
        Game.Loop.App.SetPaused(true);
        Assert.Equal(HttpRequestResult.ConnectionError, Complete(underWay).Result);
    }

    [Fact]
    public void A_scope_has_its_own_host_or_the_default_one()
    {
        var config = new HostsConfig { Entries = [new HostEntry { Prod = "a", Scopes = ["saves"] }, new HostEntry { Prod = "b" }] };
        var hosts = new ScopedHostProvider(config);

        Assert.Equal("a", hosts.GetHostFor("saves"));
        // An entry without scopes is no default by itself: "news" fails, and the message names the
        // scope, until an entry lists "default".
        Assert.Contains("'news'", Assert.Throws<KeystaveException>(() => hosts.GetHostFor("news")).Message);
        config.Entries[1].Scopes = ["default"];
        Assert.Equal("b", hosts.GetHostFor("news"));
    }

    [Fact]
    public void Fifteen_queued_requests_run_at_once_and_a_failed_one_makes_room_too()
    {
        var running = new List<TaskCompletionSource>();
        Task all = new QueuedWebRequestsExecutor().Execute(Enumerable.Repeat(
            () =>
            {
                // Each started job leaves its source here, so the count tells how many have begun
                // and the test decides when each one ends.
                running.Add(new TaskCompletionSource());
                return running[^1].Task;
            },
            17));
        Assert.Equal(15, running.Count);

        // The failure frees a place at once, and the sixteenth job starts within this call.
        running[3].SetException(new IOException("on purpose"));
        Assert.Equal(16, running.Count);
        // Finishing a job starts the seventeenth, which adds to the list during the loop; a
        // foreach would throw, while the index picks it up. TrySetResult passes over the job that
        // has already failed.
        for (int i = 0; i < running.Count; i++)
        {
            running[i].TrySetResult();
        }

        // The failure of one job does not fail the whole queue.
        Assert.True(all.IsCompletedSuccessfully);
    }

    private IHttpClient Client(string host) => Game.Resolve<IHttpClientFactory>().CreateClient(() => host);

    private T Complete<T>(Task<T> task)
    {
        Game.Complete(task);
        // GetResult throws a task's own exception, where Result would wrap it in an
        // AggregateException.
        return task.GetAwaiter().GetResult();
    }

    private sealed record Weather(Mood Mood);

    private sealed class AskWeather(int seconds = 60) : HttpRequest<Weather>
    {
        public override HttpMethod Method => HttpMethod.Post;

        public override string EndPoint => "weather?day=1";

        public override int TimeOutSeconds => seconds;

        public override object GetPayload() => new Weather(Mood.Grim);

        public override IEnumerable<(string Key, string Value)> GetCustomHeaders() => [("Who", "hero"), ("Content-Type", "text/json")];
    }

    private sealed class AskPatiently : HttpRequest
    {
        public override HttpMethod Method => HttpMethod.Get;

        public override string EndPoint => "";

        public override int TimeOutSeconds => 60;
    }
}
