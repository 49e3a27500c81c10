namespace Brightloom.Engine.Tasks;

/// <summary>The waits that one place in the step looks at, in the order they began.</summary>
internal sealed class WaitList
{
    private readonly List<Wait> waits = [];

    public Task Add(Wait wait)
    {
        if (!wait.Task.IsCompleted)
        {
            waits.Add(wait);
        }

        return wait.Task;
    }

    /// <summary>Continues the code whose wait is over. Waits that this code begins are first looked at in the next step.</summary>
    public void Continue()
    {
        int count = waits.Count;
        int kept = 0;
        for (int i = 0; i < count; i++)
        {
            Wait wait = waits[i];
            if (!wait.TryEnd())
            {
                waits[kept++] = wait;
            }
        }

        waits.RemoveRange(kept, count - kept);
    }
}
