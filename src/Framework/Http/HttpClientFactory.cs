namespace Brightloom.Framework.Http;

/// <summary>Sends requests to one host. Failures come back in the response.</summary>
public interface IHttpClient
{
    Task<HttpResponse> ExecuteRequest(HttpRequest request);

    /// <exception cref="Newtonsoft.Json.JsonException">The body of a good response isn't a <typeparamref name="T"/>.</exception>
    Task<HttpResponse<T>> ExecuteRequest<T>(HttpRequest<T> request);
}

/// <summary>Makes clients; the host is asked for at every request.</summary>
public interface IHttpClientFactory
{
    IHttpClient CreateClient(Func<string> hostGetter);

    /// <param name="scope">A scope of the configuration "hosts".</param>
    IHttpClient CreateClient(string scope);
}

/// <inheritdoc cref="IHttpClientFactory"/>
internal sealed class HttpClientFactory(HttpConnection connection, IScopedHostProvider hosts) : IHttpClientFactory
{
    public IHttpClient CreateClient(Func<string> hostGetter) => new HostClient(connection, hostGetter);

    public IHttpClient CreateClient(string scope) => CreateClient(() => hosts.GetHostFor(scope));
}

/// <summary>Sends to the host that the getter names at that moment.</summary>
internal sealed class HostClient(HttpConnection connection, Func<string> hostGetter) : IHttpClient
{
    public Task<HttpResponse> ExecuteRequest(HttpRequest request) => connection.Send(hostGetter, request);

    public async Task<HttpResponse<T>> ExecuteRequest<T>(HttpRequest<T> request)
    {
        HttpResponse response = await connection.Send(hostGetter, request);
        return new HttpResponse<T>(response, response.IsOk ? connection.Read<T>(response.Text) : default);
    }
}
