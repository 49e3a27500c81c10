namespace Brightloom.Framework.Http;

/// <inheritdoc cref="IHttpClientFactory"/>
internal sealed class HttpClientFactory(HttpConnection connection, IScopedHostProvider hosts) : IHttpClientFactory
{
    public IHttpClient CreateClient(Func<string> hostGetter) => new HostClient(connection, hostGetter);

    public IHttpClient CreateClient(string scope) => CreateClient(() => hosts.GetHostFor(scope));
}
