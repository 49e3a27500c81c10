using System.Net;

namespace Brightloom.Framework.Http;

/// <summary>One question to a server; derive a class for each.</summary>
public abstract class HttpRequest
{
    public abstract HttpMethod Method { get; }

    /// <summary>The path below the host.</summary>
    public abstract string EndPoint { get; }

    public virtual int TimeOutSeconds => 2;

    /// <summary>A text is sent as it is, anything else as JSON; null sends no body.</summary>
    public virtual object? GetPayload() => null;

    public virtual IEnumerable<(string Key, string Value)> GetCustomHeaders() => [];
}

/// <summary>A question whose answer is read as a <typeparamref name="T"/>.</summary>
public abstract class HttpRequest<T> : HttpRequest;

/// <summary>What became of a request; ask <see cref="IsOk"/> before reading the content.</summary>
public record HttpResponse(HttpRequestResult Result, HttpStatusCode ResponseCode, string Text)
{
    public bool IsOk => Result == HttpRequestResult.ExecutedSuccessfully && ResponseCode == HttpStatusCode.OK;
}

/// <param name="Content">The default value unless the response is ok.</param>
public sealed record HttpResponse<T>(HttpResponse Plain, T? Content) : HttpResponse(Plain);

public enum HttpRequestResult
{
    ExecutedSuccessfully,

    /// <summary>No answer: no way to the server, too late, or given up because the player left or the internet was lost.</summary>
    ConnectionError,

    /// <summary>The server answered with an error.</summary>
    ProtocolError,

    /// <summary>Never sent: the game is in the background or offline, or somebody blocks it.</summary>
    RequestForbidden,
}
