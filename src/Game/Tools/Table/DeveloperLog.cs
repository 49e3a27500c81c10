using Brightloom.Engine.Resources;
using Brightloom.Framework;
using Keystave;

namespace Brightloom.Vantra.Tools.Table;

/// <summary>The last lines that the game has logged and the console has answered, for who has no terminal in sight.</summary>
internal sealed class DeveloperLog : IConsoleOutput, IDisposable
{
    private const int Kept = 80;
    private const int LongestLine = 300;

    private readonly Queue<string> lines = [];
    private readonly Lock access = new();
    private readonly StoredPreference<bool> opensOnErrors;
    private bool hasError;

    public DeveloperLog(Preferences preferences)
    {
        opensOnErrors = new StoredPreference<bool>(preferences, "local.debug.opensOnErrors", false);
        Log.Written += Listen;
    }

    /// <summary>Grows with each line.</summary>
    public int Version { get; private set; }

    /// <summary>The table shows itself when something fails.</summary>
    public bool OpensOnErrors
    {
        get => opensOnErrors.Value;
        set
        {
            opensOnErrors.Value = value;

            // What failed before is no news.
            hasError = false;
        }
    }

    /// <summary>There was an error that the developer wants to see at once.</summary>
    public bool HasNews => hasError && OpensOnErrors;

    public string Read()
    {
        lock (access)
        {
            hasError = false;
            return string.Join('\n', lines);
        }
    }

    public void Dispose() => Log.Written -= Listen;

    public void WriteError(string message) => Write($"<color=red>{message}</color>");

    public void WriteSuccess(string message) => Write($"<color=green>{message}</color>");

    public void Write(string message)
    {
        // The log is written by every thread.
        lock (access)
        {
            lines.Enqueue(message);
            if (lines.Count > Kept)
            {
                lines.Dequeue();
            }

            Version++;
        }
    }

    private void Listen(LogLevel level, string message)
    {
        string line = message.Length > LongestLine ? message[..LongestLine] + "…" : message;
        if (level == LogLevel.Error)
        {
            hasError = true;
            WriteError(line);
        }
        else
        {
            Write(level == LogLevel.Warning ? $"<color=orange>{line}</color>" : $"<color=grey>{line}</color>");
        }
    }
}
