namespace Brightloom.Engine.Tests;

/// <summary>Collects what this test logs; others that run beside it are told apart by what they say.</summary>
internal sealed class LogLines : IDisposable
{
    private readonly List<string> lines = [];

    public LogLines() => Log.Written += Add;

    /// <summary>The lines that contain a text.</summary>
    public List<string> With(string text)
    {
        lock (lines)
        {
            return lines.FindAll(line => line.Contains(text, StringComparison.Ordinal));
        }
    }

    public void Dispose() => Log.Written -= Add;

    private void Add(LogLevel level, string line)
    {
        lock (lines)
        {
            lines.Add(line);
        }
    }
}
