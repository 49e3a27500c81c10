/*
 * Holds a list of blocks that already contains the initial one, so saving is blocked from
 * construction on.
 */
namespace Keystave.Saves.Scheduling;

/// <inheritdoc cref="ISaveContext"/>
internal sealed class SaveContext : ISaveContext
{
    private readonly List<SaveBlockingContext> saveBlockers = [SaveBlockingContext.Initial];

    public event Action? SaveUnblocked;

    public bool IsBlocked => saveBlockers.Count > 0;

    public void Block(SaveBlockingContext context) => saveBlockers.Add(context);

    public void Unblock(SaveBlockingContext context)
    {
        // Blocking one id twice takes two unblocks; an id not in the list raises nothing.
        if (saveBlockers.Remove(context) && !IsBlocked)
        {
            SaveUnblocked?.Invoke();
        }
    }
}
