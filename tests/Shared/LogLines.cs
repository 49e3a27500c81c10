namespace Brightloom.Tests;

/// <summary>What is logged while it lives, also by other tests that run beside this one.</summary>
internal sealed class LogLines : IDisposable
{
    private readonly List<(LogLevel Level, string Text, int Thread)> lines = [];
    private readonly int thread = Environment.CurrentManagedThreadId;

    public LogLines() => Log.Written += Add;

    /// <summary>Warnings and errors of this test, as far as it stays on its thread.</summary>
    public List<string> Complaints => Find(line => line.Level >= LogLevel.Warning && line.Thread == thread);

    /// <summary>The lines that contain a text.</summary>
    public List<string> With(string text) => Find(line => line.Text.Contains(text, StringComparison.Ordinal));

    public void Dispose() => Log.Written -= Add;

    private void Add(LogLevel level, string line)
    {
        lock (lines)
        {
            lines.Add((level, line, Environment.CurrentManagedThreadId));
        }
    }

    private List<string> Find(Predicate<(LogLevel Level, string Text, int Thread)> fits)
    {
        lock (lines)
        {
            return lines.FindAll(fits).ConvertAll(line => line.Text);
        }
    }
}
