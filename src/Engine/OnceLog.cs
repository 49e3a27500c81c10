namespace Brightloom.Engine;

/// <summary>
/// For what may go wrong in every frame: each trouble is told once, or the log itself would slow down the game. Keep one
/// where the troubles are; <see cref="Log"/> tells everything each time.
/// </summary>
public sealed class OnceLog
{
    private readonly HashSet<string> told = [];

    /// <inheritdoc cref="Log.Exception"/>
    public void Exception(Exception exception, string context)
    {
        // By its place and not by its words: they may name another number each time, and many faults share the same.
        if (IsNews($"{context}: {exception.GetType()}{exception.StackTrace}"))
        {
            Log.Exception(exception, context);
        }
    }

    public void Error(string message)
    {
        if (IsNews(message))
        {
            Log.Error(message);
        }
    }

    public void Info(string message)
    {
        if (IsNews(message))
        {
            Log.Info(message);
        }
    }

    /// <summary>All is well again: the same trouble would be news.</summary>
    public void Clear()
    {
        lock (told)
        {
            told.Clear();
        }
    }

    private bool IsNews(string trouble)
    {
        lock (told)
        {
            return told.Add(trouble);
        }
    }
}
