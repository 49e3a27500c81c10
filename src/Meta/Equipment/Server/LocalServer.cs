namespace Brightloom.Vantra.Meta.Equipment.Server;

/// <summary>Confirms what only a server should decide. The game brings its own, which answers at once.</summary>
public interface IServerApi
{
    /// <summary>Never throws: see whether the result is ok.</summary>
    Task<RequestResult<TResponse>> Execute<TResponse>(IServerRequest<TResponse> request)
        where TResponse : class;
}

/// <summary>A question that is answered with a <typeparamref name="TResponse"/>.</summary>
public interface IServerRequest<TResponse> : IServerRequest;

/// <inheritdoc cref="IServerRequest{TResponse}"/>
public interface IServerRequest;

/// <param name="Content">There if the result is ok.</param>
public sealed record RequestResult<T>(RequestResultStatus Status, T? Content = null)
    where T : class
{
    public bool IsOk => Status == RequestResultStatus.Ok;
}

public enum RequestResultStatus
{
    Ok = 0,
    Error = 1,
    NetworkUnavailable = 2,
    InternalError = 3,
}

/// <summary>Answers one kind of requests. Derive from <see cref="LocalRequestHandler{TRequest, TResponse}"/>.</summary>
public interface ILocalRequestHandler : IHandler<IServerRequest>
{
    object Process(IServerRequest request);
}

/// <summary>Mark the class with <see cref="InstallAttribute"/>, and the server finds it.</summary>
public abstract class LocalRequestHandler<TRequest, TResponse> : ILocalRequestHandler
    where TRequest : IServerRequest<TResponse>
    where TResponse : class
{
    public bool CanProcess(IServerRequest request) => request is TRequest;

    public object Process(IServerRequest request) => Process((TRequest)request);

    protected abstract TResponse Process(TRequest request);
}

/// <inheritdoc cref="IServerApi"/>
internal sealed class LocalServerExecutor(Installed<ILocalRequestHandler> handlers) : IServerApi
{
    public Task<RequestResult<TResponse>> Execute<TResponse>(IServerRequest<TResponse> request)
        where TResponse : class
    {
        RequestResult<TResponse> result;
        try
        {
            result = new(RequestResultStatus.Ok, (TResponse)handlers.For(request).Process(request));
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"Answering {request}");
            result = new(RequestResultStatus.InternalError);
        }

        return Task.FromResult(result);
    }
}

[Install]
internal sealed class LocalServerInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services) => services.Add<IServerApi>().ImplementedBy<LocalServerExecutor>().AsSingleton();
}
