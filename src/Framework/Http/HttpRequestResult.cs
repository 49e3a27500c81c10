namespace Brightloom.Framework.Http;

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
