namespace Brightloom.Framework.Http;

/// <summary>Makes clients; the host is asked for at every request.</summary>
public interface IHttpClientFactory
{
    IHttpClient CreateClient(Func<string> hostGetter);

    /// <param name="scope">A scope of the configuration "hosts".</param>
    IHttpClient CreateClient(string scope);
}
