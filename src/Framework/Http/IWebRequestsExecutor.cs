namespace Brightloom.Framework.Http;

/// <summary>Runs many requests without flooding the network.</summary>
public interface IWebRequestsExecutor
{
    /// <summary>Ends when all of them did; one that fails is logged and keeps none of the others back.</summary>
    /// <param name="requests">Each starts its request when it is called, and ends with it.</param>
    Task Execute(IEnumerable<Func<Task>> requests);
}
