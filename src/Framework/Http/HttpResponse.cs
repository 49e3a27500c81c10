using System.Net;

namespace Brightloom.Framework.Http;

/// <summary>What became of a request; ask <see cref="IsOk"/> before reading the content.</summary>
public record HttpResponse(HttpRequestResult Result, HttpStatusCode ResponseCode, string Text)
{
    public bool IsOk => Result == HttpRequestResult.ExecutedSuccessfully && ResponseCode == HttpStatusCode.OK;
}

/// <param name="Content">The default value unless the response is ok.</param>
public sealed record HttpResponse<T>(HttpResponse Plain, T? Content) : HttpResponse(Plain);
