namespace Brightloom.Framework.Http;

/// <summary>Runs many requests without flooding the network.</summary>
public interface IWebRequestsExecutor
{
    /// <summary>Ends when all of them did; one that fails is logged and keeps none of the others back.</summary>
    /// <param name="requests">Each starts its request when it is called, and ends with it.</param>
    Task Execute(IEnumerable<Func<Task>> requests);
}

/// <summary>Fifteen requests at once; the others wait in the order they came.</summary>
public sealed class QueuedWebRequestsExecutor : IWebRequestsExecutor
{
    private const int MaxRequests = 15;

    private readonly Queue<(Func<Task> Request, TaskCompletionSource End)> queue = [];
    private int running;

    public Task Execute(IEnumerable<Func<Task>> requests)
    {
        var ends = new List<Task>();
        foreach (Func<Task> request in requests)
        {
            var end = new TaskCompletionSource();
            ends.Add(end.Task);
            queue.Enqueue((request, end));
        }

        StartNext();
        return Task.WhenAll(ends);
    }

    private void StartNext()
    {
        while (running < MaxRequests && queue.TryDequeue(out var next))
        {
            _ = Run(next.Request, next.End);
        }
    }

    private async Task Run(Func<Task> request, TaskCompletionSource end)
    {
        running++;
        try
        {
            await request();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, "Queued web request");
        }

        running--;
        end.SetResult();
        StartNext();
    }
}
