namespace Brightloom.Framework.Http;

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
