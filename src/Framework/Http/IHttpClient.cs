namespace Brightloom.Framework.Http;

/// <summary>Sends requests to one host. Failures come back in the response.</summary>
public interface IHttpClient
{
    Task<HttpResponse> ExecuteRequest(HttpRequest request);

    /// <exception cref="Newtonsoft.Json.JsonException">The body of a good response isn't a <typeparamref name="T"/>.</exception>
    Task<HttpResponse<T>> ExecuteRequest<T>(HttpRequest<T> request);
}
