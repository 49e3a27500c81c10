using System.Collections.Concurrent;

namespace Brightloom.Engine.Tasks;

/// <summary>
/// Brings code that awaited work of other threads, a file or a server, back to the thread of the game, at its place in
/// the step. While it is current, work finished by the game itself continues its waiters in the same call.
/// </summary>
internal sealed class MainThread : SynchronizationContext
{
    private readonly ConcurrentQueue<(SendOrPostCallback Callback, object? State)> arrived = new();

    public override void Post(SendOrPostCallback d, object? state) => arrived.Enqueue((d, state));

    public void Continue()
    {
        // Only what is there now: code that yields again and again gets one turn a step.
        for (int count = arrived.Count; count > 0 && arrived.TryDequeue(out var next); count--)
        {
            try
            {
                next.Callback(next.State);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, "Continuation on the main thread");
            }
        }
    }
}
