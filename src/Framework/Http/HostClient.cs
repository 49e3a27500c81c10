namespace Brightloom.Framework.Http;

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
