namespace Brightloom.Framework.Http;

/// <summary>Bind an implementation to keep requests from being sent.</summary>
public interface IHttpRequestBlocker
{
    bool IsBlocked(HttpRequest request);
}
