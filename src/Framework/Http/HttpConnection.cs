/*
 * Carries a request from the clients to the network and its answer back. The public Send first
 * checks whether sending is allowed, then builds the message, starts the private Send and watches
 * it frame by frame. The private Send turns network failures and cancellation into a
 * ConnectionError response, so callers look at the result instead of catching these. Read is a
 * separate step, which HostClient takes only for a good response.
 */
using System.Net.Http.Headers;
using System.Net;
using System.Text;
using Brightloom.Engine.Tasks;
using Brightloom.Framework.Connectivity.Internet;
using Keystave.Json;
using Keystave.Modules;
using Newtonsoft.Json.Converters;
using Newtonsoft.Json;

namespace Brightloom.Framework.Http;

/// <summary>
/// What all clients share: the connections, the way answers are read, and when nothing may be sent. What is under way is
/// given up when the player leaves the game or the internet is lost.
/// </summary>
public sealed class HttpConnection(
    IApplicationFocusChecker focus, IInternetChecker internet, IReadOnlyList<IHttpRequestBlocker> blockers, Waits waits) : IDisposable
{
    private readonly HttpClient web = new(new SocketsHttpHandler { PooledConnectionLifetime = TimeSpan.FromMinutes(5) })
    {
        // Each request brings its own limit through the cancellation token; the client's default
        // timeout would cut off longer ones.
        Timeout = Timeout.InfiniteTimeSpan,
    };

    /// <summary>
    /// Built at the first answer that needs parsing, then reused, since it looks up and creates the
    /// annotated converters.
    /// </summary>
    private readonly Lazy<JsonSerializerSettings> answers = new(PrepareSerializerSettings);

    private bool IsForbidden => focus.IsPaused || !focus.IsFocused || !internet.CheckInternet(showNoInternetWindow: false);

    public async Task<HttpResponse> Send(Func<string> host, HttpRequest request)
    {
        // Blockers are asked only here; the loop below repeats just the check of focus and
        // internet.
        if (IsForbidden || blockers.Any(blocker => blocker.IsBlocked(request)))
        {
            return new HttpResponse(HttpRequestResult.RequestForbidden, HttpStatusCode.Forbidden, "");
        }

        using HttpRequestMessage message = Build(host(), request);
        // One limit for headers and body together, as both waits take this token.
        using var end = new CancellationTokenSource(TimeSpan.FromSeconds(request.TimeOutSeconds));
        Task<HttpResponse> response = Send(message, end.Token);
        while (!response.IsCompleted)
        {
            if (IsForbidden)
            {
                // The private Send then ends with ConnectionError, not RequestForbidden, because
                // the request may already have reached the server.
                await end.CancelAsync();
                break;
            }

            await waits.NextFrame();
        }

        // Awaited after a break too, so that the message and the token source are disposed only
        // when the sending has ended.
        return await response;
    }

    /// <summary>
    /// For a string the body comes back unparsed, so JSON quotes stay in it.
    /// </summary>
    public T? Read<T>(string text) => text is T plain ? plain : JsonConvert.DeserializeObject<T>(text, answers.Value);

    public void Dispose() => web.Dispose();

    private static HttpRequestMessage Build(string host, HttpRequest request)
    {
        // Relative resolution: a host path "/api" with the end point "users" gives "/users", while
        // "/api/" gives "/api/users".
        var message = new HttpRequestMessage(request.Method, new Uri(new Uri(host), request.EndPoint));
        if (request.GetPayload() is { } payload)
        {
            string text = payload as string ?? JsonConvert.SerializeObject(payload);
            message.Content = new ByteArrayContent(Encoding.UTF8.GetBytes(text));
            message.Content.Headers.ContentType = new MediaTypeHeaderValue("application/json");
        }

        foreach ((string key, string value) in request.GetCustomHeaders())
        {
            // What is about the body, such as its type, stands there and replaces what was set above.
            if (!message.Headers.TryAddWithoutValidation(key, value) && message.Content is { } content)
            {
                content.Headers.Remove(key);
                content.Headers.TryAddWithoutValidation(key, value);
            }
        }

        return message;
    }

    private static JsonSerializerSettings PrepareSerializerSettings()
    {
        var settings = new JsonSerializerSettings
        {
            NullValueHandling = NullValueHandling.Ignore,
            Converters =
            [
                new StringEnumConverter(),
                .. Types.AnnotatedWith<ExtraHttpJsonConverterAttribute>().WithParent(typeof(JsonConverter)).TypesOnly().CreateInstances<JsonConverter>(),
            ],
        };
        IJsonSerializerInitializable.InitAll(settings);

        return settings;
    }

    private async Task<HttpResponse> Send(HttpRequestMessage message, CancellationToken end)
    {
        try
        {
            using HttpResponseMessage answer = await web.SendAsync(message, end);
            string text = await answer.Content.ReadAsStringAsync(end);
            // Any 2xx status counts as executed, but IsOk also wants 200: a 204 is
            // ExecutedSuccessfully and still not ok.
            return new HttpResponse(
                answer.IsSuccessStatusCode ? HttpRequestResult.ExecutedSuccessfully : HttpRequestResult.ProtocolError, answer.StatusCode, text);
        }
        catch (Exception exception) when (exception is HttpRequestException or OperationCanceledException)
        {
            return new HttpResponse(HttpRequestResult.ConnectionError, 0, "");
        }
    }
}

/// <summary>Bind an implementation to keep requests from being sent.</summary>
public interface IHttpRequestBlocker
{
    bool IsBlocked(HttpRequest request);
}

/// <summary>On a JSON converter, without constructor arguments, for reading the answers of servers.</summary>
public sealed class ExtraHttpJsonConverterAttribute : KeystaveAttribute;
