namespace Brightloom.Engine.Tasks;

/// <summary>One wait for a condition, cancelled in the moment its lifetime ends.</summary>
internal sealed class Wait : TaskCompletionSource
{
    private readonly Func<bool> isOver;
    private readonly CancellationTokenRegistration registration;

    public Wait(Func<bool> isOver, CancellationToken lifetime)
    {
        this.isOver = isOver;
        registration = lifetime.UnsafeRegister(static (wait, lifetime) => ((Wait)wait!).TrySetCanceled(lifetime), this);
    }

    /// <summary>Tests the condition and lets the waiting code go on if it holds; false while there is more to wait.</summary>
    public bool TryEnd()
    {
        if (Task.IsCompleted)
        {
            return true;
        }

        try
        {
            if (!isOver())
            {
                return false;
            }
        }
        catch (Exception exception)
        {
            registration.Dispose();
            TrySetException(exception);
            return true;
        }

        registration.Dispose();
        TrySetResult();
        return true;
    }
}
