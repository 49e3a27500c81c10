using Brightloom.Engine;

namespace Brightloom.Vantra.Tests;

/// <summary>The warnings and errors that its thread logs while it lives. Other games run beside it.</summary>
internal sealed class Complaints : IDisposable
{
    private readonly List<string> lines = [];
    private readonly int thread = Environment.CurrentManagedThreadId;

    public Complaints() => Log.Written += Listen;

    public IReadOnlyList<string> Lines => lines;

    public void AssertNone() => Assert.True(lines.Count == 0, string.Join('\n', lines));

    public void Dispose() => Log.Written -= Listen;

    private void Listen(LogLevel level, string line)
    {
        if (level >= LogLevel.Warning && Environment.CurrentManagedThreadId == thread)
        {
            lines.Add(line);
        }
    }
}
