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
